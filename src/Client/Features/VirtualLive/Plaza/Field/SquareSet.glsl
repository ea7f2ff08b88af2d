// What stands on the square. Each corner names the light that reaches it, and its opacity says how far. _ColorTex has a row of tones for each hour.
uniform sampler2D _ColorTex;
uniform float _SquareHour;
uniform float _VelmoAllLightIntensity;
uniform vec4 _VelmoDirectionalLight;

in vec4 lamp; // And how far it shines by itself.

#corners
uniform vec4 _SquareLights[21];
out vec4 lamp;

vec4 project(vec4 world)
{
    int light = int(cornerUv.x + 0.5);
    lamp = light == 0 ? vec4(vec3(0.0), cornerColor.a) : vec4(_SquareLights[light].rgb * cornerColor.a, 0.0);
    return _ViewProjection * world;
}

#pass opaque solid front
vec4 paint()
{
    float facing = 0.5 - 0.5 * dot(normalize(normal), _VelmoDirectionalLight.xyz);
    // By night stones are seen by the pools of light below the lamps.
    vec3 lit = texture(_ColorTex, vec2(facing, (_SquareHour + 0.5) / 3.0)).rgb * mix(1.0, 0.6, clamp(_SquareHour - 1.0, 0.0, 1.0));
    vec3 own = mix(lit, vec3(1.1), lamp.a) + lamp.rgb, it = color.rgb * own * _VelmoAllLightIntensity;
    second = focus();
    third = vec4(color.rgb * max(own - 1.0, 0.0) * _VelmoAllLightIntensity, 1.0);
    return vec4(it, 1.0);
}
