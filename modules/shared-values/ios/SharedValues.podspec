Pod::Spec.new do |s|
  s.name           = 'SharedValues'
  s.version        = '1.0.0'
  s.summary        = 'Values for the parts of Orvel that run without its script'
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
