// Painted houses far away. Their lit windows shine, and the light of the show falls on them.
#pass blend
uniform vec4 _Omen;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoGlowLightIntensity;

vec4 paint()
{
    vec4 own = picture(uv);
    float lit = smoothstep(0.16, 0.4, own.r - own.b);
    vec3 wall = own.rgb * _VelmoAmbientLightColor.rgb * _VelmoLightIntensity + own.a * _Omen.rgb * _Omen.a * 0.35 * (1.0 - uv.y);
    return vec4(mix(wall, own.rgb * (0.3 + 1.03 * _VelmoGlowLightIntensity), lit), own.a);
}
