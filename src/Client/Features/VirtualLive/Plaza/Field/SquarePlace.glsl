// What is seen from the square, at three hours that follow each other.
#pass opaque solid
uniform sampler2D _SubTex;
uniform sampler2D _LightMapTex;
uniform float _SquareHour;
uniform float _VelmoAllLightIntensity;

vec4 paint()
{
    vec3 dusk = texture(_SubTex, uv).rgb;
    vec3 light = _SquareHour < 1.0 ? mix(picture(uv).rgb, dusk, _SquareHour) : mix(dusk, texture(_LightMapTex, uv).rgb, _SquareHour - 1.0);
    second = vec4(clamp(focus().r, 0.4, 0.6), 0.0, 0.0, 1.0);
    third = vec4(max(light - 0.82, 0.0) * _VelmoAllLightIntensity, 1.0);
    return vec4(light * _VelmoAllLightIntensity, 1.0);
}
