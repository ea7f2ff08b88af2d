// Night over the sea: painted bands, stars that twinkle, a moon, and the light that rises from the water. Under the water it can be another hour.
#pass opaque
uniform vec4 _Right;
uniform vec4 _Up;
uniform vec4 _Forward;
uniform float _Below;       // 1 is the sky that the water shows.
uniform vec4 _Sky[4];       // From the horizon to the top.
uniform vec4 _OtherSky[4];
uniform vec4 _Other;        // How much of the other hour is seen.
uniform vec4 _Omen;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoGlowLightIntensity;
uniform vec4 _VelmoDirectionalLight;
uniform float _VelmoDetail;
uniform float _Time;

const float MOON = 0.05;    // Its radius.

float chance(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }

vec3 stars(vec3 way, float size, float share)
{
    vec2 at = vec2(atan(way.x, way.z), asin(way.y)) * size;
    vec2 cell = floor(at), place = fract(at) - 0.5;
    float dice = chance(cell);
    if (dice > share) return vec3(0.0);
    vec2 off = place - (vec2(chance(cell + 7.1), chance(cell + 3.7)) - 0.5) * 0.6;
    float big = chance(cell + 9.3), radius = 0.03 + 0.05 * big * big;
    float twinkle = 0.72 + 0.28 * sin(6.28318 * (_Time * 0.25 * (1.0 + floor(big * 3.0)) + dice * 40.0));
    float dot_ = smoothstep(radius, radius * 0.4, length(off));
    float ray = big > 0.86 ? smoothstep(0.05, 0.0, abs(off.x) * (1.0 + 30.0 * abs(off.y))) * smoothstep(0.3, 0.0, abs(off.y))
        + smoothstep(0.05, 0.0, abs(off.y) * (1.0 + 30.0 * abs(off.x))) * smoothstep(0.3, 0.0, abs(off.x)) : 0.0;
    return mix(vec3(0.85, 0.88, 1.0), vec3(1.0, 0.93, 0.78), chance(cell + 1.7)) * (dot_ + ray * 0.5) * twinkle;
}

#corners
vec4 project(vec4 world) { return vec4(world.xy, 0.0, 1.0); }
#pixels
vec4 paint()
{
    vec2 p = uv * 2.0 - 1.0;
    vec3 way = normalize(_Forward.xyz + p.x * _Right.xyz + p.y * _Up.xyz);
    float up = max(way.y, 0.0), other = _Below * _Other.x;
    vec3 sky = mix(mix(_Sky[0].rgb, _OtherSky[0].rgb, other), mix(_Sky[1].rgb, _OtherSky[1].rgb, other), smoothstep(0.0, 0.17, up));
    sky = mix(sky, mix(_Sky[2].rgb, _OtherSky[2].rgb, other), smoothstep(0.10, 0.44, up));
    sky = mix(sky, mix(_Sky[3].rgb, _OtherSky[3].rgb, other), smoothstep(0.34, 0.95, up));
    if (other < 1.0) sky += (stars(way, 26.0, 0.34) + (_VelmoDetail > 200.0 ? stars(way, 60.0, 0.16) * 0.6 : vec3(0.0))) * smoothstep(0.04, 0.2, up) * (1.0 - other);
    sky *= mix(_VelmoAmbientLightColor.rgb * _VelmoLightIntensity, vec3(1.0), other);

    // The moon stands where the light comes from.
    float shine = mix(_VelmoGlowLightIntensity, 1.6, other);
    vec3 moon = normalize(-_VelmoDirectionalLight.xyz), right = normalize(cross(vec3(0.0, 1.0, 0.0), moon)), top = cross(moon, right);
    vec2 m = vec2(dot(way, right), dot(way, top)) / MOON;
    float r = length(m) + (dot(way, moon) < 0.0 ? 99.0 : 0.0);
    sky += vec3(1.0, 0.90, 0.70) * shine * (0.34 * exp(-r * 0.75) + 0.15 * exp(-r * 0.2));
    vec3 face = mix(vec3(0.86, 0.80, 0.74), vec3(1.0, 0.965, 0.83), smoothstep(1.01, 0.98, length(m - vec2(0.16, 0.1))));
    float crater = 1.0;
    crater *= 1.0 - 0.07 * smoothstep(0.21, 0.19, length(m - vec2(-0.25, 0.2)));
    crater *= 1.0 - 0.07 * smoothstep(0.26, 0.24, length(m - vec2(0.3, -0.22)));
    crater *= 1.0 - 0.07 * smoothstep(0.13, 0.11, length(m - vec2(0.14, 0.5)));
    crater *= 1.0 - 0.07 * smoothstep(0.15, 0.13, length(m - vec2(-0.1, -0.5)));
    sky = mix(sky, face * crater * (0.25 + 0.78 * shine), smoothstep(1.015, 0.985, r));

    float rises = min(1.0, _Omen.a * (exp(-up * 5.0) + 0.3 * exp(-up * 1.6)));
    return vec4(sky * (1.0 - 0.5 * rises) + _Omen.rgb * rises, 1.0);
}
