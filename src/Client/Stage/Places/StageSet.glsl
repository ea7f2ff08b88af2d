// What is built on a stage. Corners have its colours, and how far it shines by itself; _ColorTex has the hour's light, from shade to light.
uniform sampler2D _ColorTex;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoGlowLightIntensity;
uniform float _VelmoAllLightIntensity;
uniform vec4 _VelmoDirectionalLight;

// The light of the air. Where there is less of it, things turn violet, not grey.
vec3 air() { return pow(_VelmoAmbientLightColor.rgb * _VelmoLightIntensity, vec3(1.25, 1.3, 0.8)); }

vec3 light()
{
    float facing = 0.5 - 0.5 * dot(normalize(normal), _VelmoDirectionalLight.xyz);
    vec3 lit = texture(_ColorTex, vec2(facing, 0.5)).rgb * air();
    return color.rgb * mix(lit, vec3(1.25 * _VelmoGlowLightIntensity), color.a) * _VelmoAllLightIntensity;
}

#pass opaque solid front
vec4 paint()
{
    vec3 it = light();
    second = focus();
    third = vec4(it * color.a * 0.8, 1.0);
    return vec4(it, 1.0);
}

// Once more, upside down: see StageFloor.
#pass opaque solid back detail 400
const float HIGHEST = 2.8; // What is farther from the floor is too soft to be seen there.

vec4 paint()
{
    if (spot.y < 0.0 || spot.y > HIGHEST) discard;
    second = focus();
    return vec4(mix(light(), vec3(0.11, 0.086, 0.22), spot.y / HIGHEST), 1.0);
}

#corners
uniform float _FloorMirrors;
vec4 project(vec4 world) { return _FloorMirrors > 0.0 ? _ViewProjection * vec4(world.x, -world.y, world.zw) : vec4(2.0, 2.0, 2.0, 1.0); }
