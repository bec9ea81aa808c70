Pod::Spec.new do |s|
  s.name           = 'OrvelContextMenu'
  s.version        = '1.0.0'
  s.summary        = 'The menu of a view that is held'
  s.license        = 'Proprietary'
  s.author         = 'Orvel'
  s.homepage       = 'https://orvel.test'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { :path => '.' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files   = '**/*.swift'
end
