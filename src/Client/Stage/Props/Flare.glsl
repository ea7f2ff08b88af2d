// The glare of a lamp, on a square that looks at the camera.
#pass add depth
uniform vec4 _Color;
uniform float _Scale;
uniform float _VelmoGlowLightIntensity;
uniform float _VelmoAllLightIntensity;
vec4 paint()
{
    vec2 at = (uv * 2.0 - 1.0) / max(_Scale, 0.01);
    float rest = max(0.0, 1.0 - length(at)), along = max(0.0, 1.0 - abs(at.x));
    float lamp = smoothstep(0.86, 0.97, rest), halo = rest * rest * rest * 0.4, streak = along * along * max(0.0, 1.0 - abs(at.y) * 40.0) * 0.35;
    vec3 light = (_Color.rgb * (halo + streak + lamp) + vec3(0.6) * lamp) * _Color.a * min(_Scale, 1.0) * _VelmoGlowLightIntensity * _VelmoAllLightIntensity;
    third = vec4(light * 0.4, 0.0);
    return vec4(light, 0.0);
}
