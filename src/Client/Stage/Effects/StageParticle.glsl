// Paper, sparks and steam: people stand before them. From covering what is behind (_Glow 0) to shining by themselves (1).
#pass blend depth
uniform float _Glow;
uniform float _VelmoAllLightIntensity;

vec4 paint()
{
    vec4 it = picture(uv) * tint();
    it.rgb *= _VelmoAllLightIntensity;
    third = vec4(it.rgb * _Glow * 0.3, 0.0);
    return vec4(it.rgb, it.a * (1.0 - _Glow));
}
