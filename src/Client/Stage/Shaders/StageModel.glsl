// A solid thing in the light and fog of a stage. It tells the lens how far it is out of focus, and what shines: itself, by _Shine, and all
// light above white.
#pass opaque solid front
uniform float _Shine;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoGlowLightIntensity;
uniform float _VelmoAllLightIntensity;
uniform vec4 _VelmoDirectionalLight;
uniform vec4 _VelmoFogFactor;
uniform vec4 _VelmoFogColor;

vec4 paint()
{
    vec4 it = picture(uv) * tint();
    if (it.a < 0.5) discard;
    float depth = 1.0 / gl_FragCoord.w;
    float facing = smoothstep(-0.5, 0.5, -dot(normalize(normal), _VelmoDirectionalLight.xyz));
    vec3 lit = it.rgb * _VelmoAmbientLightColor.rgb * _VelmoLightIntensity * mix(vec3(0.78, 0.76, 0.92), vec3(1.0), facing);
    vec3 own = it.rgb * _Shine * _VelmoGlowLightIntensity;
    vec3 light = mix(lit, own, min(_Shine, 1.0)) * _VelmoAllLightIntensity;
    float clear = clamp(_VelmoFogFactor.x - depth * _VelmoFogFactor.y, 0.0, 1.0);
    second = focus();
    third = vec4((own + max(lit - 1.0, 0.0)) * clear, 1.0);
    return vec4(mix(light, _VelmoFogColor.rgb, (1.0 - clear) * _VelmoFogColor.a), 1.0);
}
