// Clouds of the night. In the water they take the colours of its hour.
#pass blend
uniform float _Below;
uniform vec4 _Other;
uniform vec4 _OtherClouds;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;

vec4 paint()
{
    vec4 own = picture(uv);
    return vec4(own.rgb * mix(_VelmoAmbientLightColor.rgb * _VelmoLightIntensity, _OtherClouds.rgb, _Below * _Other.x), own.a);
}
