// A row of lamps; see StageLamps. Beams are left out where there is less detail.
uniform float _VelmoGlowLightIntensity;
uniform float _VelmoAllLightIntensity;

in vec4 shine;

#corners
uniform vec4 _LampPlaces[8]; // And how wide the beam is a metre away from there.
uniform vec4 _LampEnds[8];   // And whether that is on the floor.
uniform vec4 _LampColors[8];

out vec4 shine;

const vec4 NOWHERE = vec4(2.0, 2.0, 2.0, 1.0);

vec3 row(int i) { return vec3(_ViewProjection[0][i], _ViewProjection[1][i], _ViewProjection[2][i]); }

// Where the camera stands: there its picture has neither width nor height nor depth.
vec3 eye()
{
    vec3 x = row(0), y = row(1), ahead = row(3);
    vec3 own = vec3(_ViewProjection[3][0], _ViewProjection[3][1], _ViewProjection[3][3]);
    return -(own.x * cross(y, ahead) + own.y * cross(ahead, x) + own.z * cross(x, y)) / dot(x, cross(y, ahead));
}

#pass add depth
vec4 paint()
{
    float away = length(uv * 2.0 - 1.0);
    if (uv1.y > 1.5)
    {
        // A pool: an edge, and more light in its middle.
        float pool = smoothstep(1.0, 0.8, away) * 0.5 + max(0.0, 1.0 - away * away) * 0.35;
        return vec4(shine.rgb * pool * _VelmoAllLightIntensity, 0.0);
    }

    float rest = max(0.0, 1.0 - away), lamp = smoothstep(0.8, 0.93, rest);
    vec3 light = (shine.rgb * (rest * rest * rest * 0.55 + lamp) + vec3(0.7) * shine.a * lamp) * _VelmoGlowLightIntensity * _VelmoAllLightIntensity;
    third = vec4(light * 0.35, 0.0);
    return vec4(light, 0.0);
}

#corners
vec4 project(vec4 world)
{
    int i = int(cornerUv1.x);
    vec4 from = _LampPlaces[i], to = _LampEnds[i], light = _LampColors[i];
    vec2 side = cornerUv * 2.0 - 1.0;
    shine = vec4(light.rgb * light.a, min(dot(light.rgb, vec3(0.34)), 1.0));
    if (shine.a < 0.004 || cornerUv1.y < 0.5) return NOWHERE;
    if (cornerUv1.y > 1.5)
    {
        if (to.w < 0.5) return NOWHERE;
        vec3 way = to.xyz - from.xyz;
        float wide = 0.16 + from.w * length(way), slant = length(way) / max(abs(way.y), 0.5);
        vec2 along = length(way.xz) > 0.01 ? normalize(way.xz) : vec2(0.0, 1.0);
        vec2 spread = (along * side.y * slant + vec2(along.y, -along.x) * side.x) * wide;
        shine.rgb *= 0.55;
        return _ViewProjection * vec4(to.x + spread.x, 0.012, to.z + spread.y, 1.0);
    }

    vec3 look = normalize(from.xyz - eye()), right = normalize(cross(vec3(0.0, 1.0, 0.0), look)), up = cross(look, right);
    return _ViewProjection * vec4(from.xyz - look * 0.12 + (right * side.x + up * side.y) * 0.42, 1.0);
}

// It covers a little of what is behind it: else bright skies would turn white.
#pass blend depth detail 400
uniform float _LampHaze;
vec4 paint()
{
    // Soft sides, bright at its lamp, and a little haze that stands still.
    float side = 1.0 - abs(uv.x * 2.0 - 1.0), along = uv.y;
    float rest = max(0.0, 1.0 - along); // At the very edge of a surface, some pixels lie beyond it.
    float haze = 0.86 + 0.14 * sin(spot.x * 2.1 + spot.y * 3.4 + uv1.x * 2.0);
    float left = pow(rest, 1.3) + 0.06 * rest;
    vec3 light = shine.rgb * smoothstep(0.0, 0.8, side) * (0.6 + 0.4 * side) * left * haze * _LampHaze * _VelmoAllLightIntensity;
    return vec4(light, min(dot(light, vec3(0.16)), 0.6));
}

#corners
vec4 project(vec4 world)
{
    int i = int(cornerUv1.x);
    vec4 from = _LampPlaces[i], light = _LampColors[i];
    vec3 way = _LampEnds[i].xyz - from.xyz;
    shine = vec4(pow(light.rgb, vec3(2.2)) * light.a * 1.3, 1.0); // In thin air a colour is deeper than on the glass.
    if (dot(shine.rgb, vec3(1.0)) < 0.01 || cornerUv1.y > 0.5) return NOWHERE;
    vec3 at = from.xyz + way * cornerUv.y, across = cross(way, at - eye());
    float wide = 0.05 + from.w * length(way) * cornerUv.y;
    spot = at + across / max(length(across), 1e-4) * (cornerUv.x * 2.0 - 1.0) * wide;
    return _ViewProjection * vec4(spot, 1.0);
}
