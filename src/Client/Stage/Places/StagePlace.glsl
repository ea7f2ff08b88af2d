// The painted place behind a stage, and over it what shines there: windows, lamps, the moon.
#pass opaque solid
uniform sampler2D _LightMapTex;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoGlowLightIntensity;
uniform float _VelmoAllLightIntensity;

// The light of the air. Where there is less of it, things turn violet, not grey.
vec3 air() { return pow(_VelmoAmbientLightColor.rgb * _VelmoLightIntensity, vec3(1.25, 1.3, 0.8)); }

vec4 paint()
{
    vec3 lights = texture(_LightMapTex, uv).rgb * _VelmoGlowLightIntensity;
    vec3 light = picture(uv).rgb * tint().rgb * air() + lights;
    // Painted a little soft already, it is never so far out of focus that nobody knows where this is.
    second = vec4(clamp(focus().r, 0.4, 0.6), 0.0, 0.0, 1.0);
    third = vec4(lights * 0.5 * _VelmoAllLightIntensity, 1.0);
    return vec4(light * _VelmoAllLightIntensity, 1.0);
}
