// The sea. It shows a second sky, drawn upside down by a camera of its own, and it can turn to glass and break.
#pass opaque
uniform sampler2D _Mirror;
uniform vec4 _Size;      // Width and height of the picture.
uniform vec4 _Eye;
uniform vec4 _Omen;
uniform vec4 _OmenDeep;  // Where light wakes below (x, z), how wide and how strong it is.
uniform float _OmenRings; // How many rings of light are lit around it.
uniform vec4 _Rings[12]; // Where something fell in, how long ago, how hard.
uniform vec4 _BreakAt;
uniform vec4 _GlassRings[4]; // Rings of light that run out from there: their radius and strength.
uniform vec4 _GlassRingColor;
uniform vec4 _Other;     // The other hour: how much of it is seen, how far cracks have run, how far pieces have parted, the light under them.
uniform float _Time;
uniform float _Calm;     // 0 is a breathing sea, 1 is glass.
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoGlowLightIntensity;
uniform float _VelmoDetail;

const vec3 MOONSHINE = vec3(1.0, 0.9, 0.7);

in vec3 at;

#corners
out vec3 at;
vec4 project(vec4 world) { at = world.xyz; return _ViewProjection * world; }
#pixels

vec2 dice(vec2 p) { return fract(sin(vec2(dot(p, vec2(127.1, 311.7)), dot(p, vec2(269.5, 183.3)))) * 43758.5453); }

// All waves come back after four seconds, so that the sea can wait without a seam.
vec2 slope(vec2 p)
{
    float t = _Time * 1.570796;
    vec2 s = vec2(0.0);
    s += vec2(0.5, 1.0) * cos(dot(p, vec2(0.5, 1.1)) + t) * 0.5;
    s += vec2(-0.7, 0.9) * cos(dot(p, vec2(-1.3, 1.7)) + t * 2.0 + 1.3) * 0.34;
    s += vec2(0.9, 1.3) * cos(dot(p, vec2(2.3, 3.1)) - t * 2.0 + 4.0) * 0.13;
    s += vec2(-1.4, 1.6) * cos(dot(p, vec2(-4.1, 5.3)) + t * 3.0 + 2.2) * 0.05;
    return s;
}

// Which of the scattered pieces this place lies on, and how far it is from the piece's edge. The net closes after so many columns.
vec3 piece(vec2 p, float around)
{
    vec2 cell = floor(p), inside = fract(p), nearest = vec2(0.0), which = vec2(0.0);
    float least = 9.0;
    for (int i = 0; i < 9; i++)
    {
        vec2 next = vec2(float(i % 3 - 1), float(i / 3 - 1));
        vec2 name = vec2(mod(cell.x + next.x, around), cell.y + next.y);
        vec2 off = next + 0.15 + 0.7 * dice(name) - inside;
        if (dot(off, off) < least) { least = dot(off, off); nearest = off; which = name; }
    }
    float edge = 9.0;
    for (int i = 0; i < 9; i++)
    {
        vec2 next = vec2(float(i % 3 - 1), float(i / 3 - 1));
        vec2 off = next + 0.15 + 0.7 * dice(vec2(mod(cell.x + next.x, around), cell.y + next.y)) - inside;
        vec2 way = off - nearest;
        if (dot(way, way) > 1e-5) edge = min(edge, dot(0.5 * (nearest + off), normalize(way)));
    }
    return vec3(edge, which);
}

float fan(float turn, float count, float row)
{
    float x = fract(turn) * count, i = floor(x), f = fract(x);
    return mix(dice(vec2(i, row)).x, dice(vec2(mod(i + 1.0, count), row)).x, f * f * (3.0 - 2.0 * f));
}

vec4 paint()
{
    vec3 night = _VelmoAmbientLightColor.rgb * _VelmoLightIntensity;
    vec2 away = at.xz - _Eye.xz;
    float distance = length(vec3(away, _Eye.y));
    vec2 wave = slope(at.xz) * (1.0 - _Calm) * 0.9;

    float crest = 0.0;
    for (int i = 0; i < 12; i++)
    {
        vec4 ring = _Rings[i];
        if (ring.w <= 0.0) continue;
        vec2 off = at.xz - ring.xy;
        float r = length(off * vec2(1.0, 0.9)), front = ring.z * 2.6, in_ = (r - front) * 2.6;
        float power = ring.w * exp(-ring.z * 1.5) * exp(-in_ * in_ * 0.35);
        wave += normalize(off + 1e-4) * sin(in_ * 4.0) * power * 2.2;
        crest += power * smoothstep(0.5, 1.0, cos(in_ * 3.0)) / (1.0 + front * 0.5);
    }

    wave *= 1.0 - _Calm * 0.94;
    vec2 screen = gl_FragCoord.xy / _Size.xy;
    float reach = 0.030 / (1.0 + distance * 0.045);
    vec2 seen = vec2(screen.x, 1.0 - screen.y) + wave * vec2(0.28, 0.5) * reach;
    // Reflections fall into slices, as our painters draw them.
    float row = log(max(away.y, 0.1) + 1.5) * 24.0, line = floor(row), slice = fract(row);
    vec2 dices = mix(dice(vec2(line, 2.0)), dice(vec2(line + 1.0, 2.0)), smoothstep(0.2, 0.8, slice));
    seen.x += (dices.x - 0.5) * 0.008 * sin(_Time * 1.570796 + dices.y * 6.28) * (1.0 - _Calm) * smoothstep(5.0, 25.0, distance);

    // The glass: pieces that are long away from where it breaks.
    vec2 from = vec2((at.x - _BreakAt.x) / (5.0 + away.y * 0.42), log(max(away.y, 0.2) + 3.0) - log(_BreakAt.z - _Eye.z + 3.0));
    float far = length(from);
    float shown = 0.0, crack = 0.0, edge = 1.0, tilt = 1.0;
    if (_Other.y > 0.0)
    {
        float rows = log(far + 0.05) * 1.5, turn = atan(from.x, from.y) / 6.28318;
        vec3 shard = piece(vec2(turn * 17.0, rows), 17.0);
        vec2 own = dice(shard.yz);
        shown = smoothstep(_Other.y, _Other.y * 0.75, far + own.x * 0.18);
        float parted = _Other.z * (0.5 + 1.1 * own.y) * smoothstep(0.0, 0.3, _Other.z * 1.6 - far * 0.55 + own.x * 0.3);
        float wide = (0.008 + 0.012 * own.x + parted * (0.8 + 1.2 * _Other.z)) * shown;
        edge = (shard.x - wide) / max(fwidth(shard.x), 0.001);
        crack = shown * clamp(0.5 - edge * 0.5, 0.0, 1.0);
        seen += (own - 0.5) * (0.045 + 0.25 * parted) * shown * smoothstep(0.06, 0.2, _Eye.y / distance);
        tilt = 1.0 + (own.x - 0.45) * 0.34 * shown;
        edge = shard.x - wide;
    }

    // A little up and down, or the edges of hills and clouds would be stairs.
    vec2 soft = vec2(0.0, 0.6 / _Size.y);
    vec3 mirror = 0.5 * (texture(_Mirror, clamp(seen + soft, 0.002, 0.998)).rgb + texture(_Mirror, clamp(seen - soft, 0.002, 0.998)).rgb);
    float flat_ = clamp(_Eye.y / distance, 0.0, 1.0);
    float shows = mix(0.94, mix(0.45, 0.86, _Calm), smoothstep(0.02, 0.6, flat_));
    vec3 body = mix(vec3(0.20, 0.21, 0.50), vec3(0.055, 0.07, 0.24), smoothstep(0.0, 0.5, flat_)) * night;
    vec3 light = mix(body, mirror * tilt, shows);

    // Painted waves: rounded dashes that drift, brighter on the moon's path.
    float drift = at.x / (0.8 + away.y * 0.12) + dice(vec2(line, 1.0)).x * 9.0 + sin(_Time * 1.570796 + line) * 0.06;
    vec2 dash = vec2(fract(drift) - 0.5, fract(row) - 0.5);
    float length_ = 0.12 + 0.3 * dice(vec2(line, floor(drift))).y;
    float stroke = smoothstep(0.17, 0.09, length(vec2(max(abs(dash.x) - length_, 0.0) * 2.0, dash.y))) * step(0.45, dice(vec2(line, floor(drift)) + 5.0).x);
    float path = exp(-pow(at.x / (1.4 + away.y * 0.075), 2.0));
    light += stroke * smoothstep(3.0, 10.0, distance) * (1.0 - _Calm) * (0.05 * night * vec3(0.7, 0.72, 1.0) + MOONSHINE * _VelmoGlowLightIntensity * path * 0.55);

    // Something wakes below.
    vec2 deep = (at.xz - _OmenDeep.xy) / _OmenDeep.z + wave * 0.06;
    float turn = atan(deep.x, deep.y), depth = length(deep * vec2(1.0, 0.55));
    float rays = 0.72 + 0.28 * sin(turn * 9.0 + _Time * 1.3) * sin(turn * 5.0 - _Time * 0.9 + 1.0);
    vec3 woken = _Omen.rgb * _OmenDeep.w * (exp(-depth * depth * 2.2) * rays + 1.4 * exp(-depth * depth * 18.0));
    // Each ring stands a little farther out; when the light spreads they run out with it.
    for (int i = 0; i < 4; i++)
    {
        float off = (depth * _OmenDeep.z - 0.55 * float(i + 1) * (0.5 + 0.19 * _OmenDeep.z) - 0.35) / (0.022 + 0.012 * _OmenDeep.z);
        woken += mix(_Omen.rgb, vec3(1.0), 0.25) * clamp(_OmenRings - float(i), 0.0, 1.0) * min(_OmenDeep.w, 1.0) * 0.9 * (exp(-off * off) + 0.22 * exp(-off * off * 0.06));
    }
    light = light * (1.0 - 0.8 * min(_OmenDeep.w * exp(-depth * depth * 1.4), 1.0)) + woken;

    light += crest * (vec3(0.75, 0.78, 1.0) * 0.35 * night + _Omen.rgb * min(_OmenDeep.w, 1.0) * 0.5);

    float fromBreak = length((at.xz - _BreakAt.xz) * vec2(1.0, 0.9));
    for (int i = 0; i < 4; i++)
    {
        float off = (fromBreak - _GlassRings[i].x) / (0.10 + 0.02 * _GlassRings[i].x);
        light += _GlassRingColor.rgb * _GlassRings[i].y * (0.75 * exp(-off * off) + 0.12 * exp(-off * off * 0.06));
    }

    // What lies under the glass: the other sky, rose and violet, with a light of its own.
    if (_Other.y > 0.0)
    {
        float near = exp(-far * 1.5);
        vec3 under = mix(vec3(0.38, 0.22, 0.78), vec3(0.72, 0.42, 0.98), smoothstep(0.04, 0.26, near));
        under = mix(under, vec3(1.0, 0.44, 0.72), smoothstep(0.22, 0.62, near));
        under = mix(under, vec3(1.0, 0.86, 0.90), smoothstep(0.62, 1.0, near));
        float turn_ = atan(from.x, from.y) / 6.28318 + 0.5;
        float ray = fan(turn_ + _Time * 0.008, 34.0, 1.0) * fan(turn_ - _Time * 0.01, 21.0, 2.0);
        under *= (0.66 + 0.16 * near + 0.42 * ray * smoothstep(0.0, 0.5, far)) * _Other.w;
        // Through a narrow crack all its light comes at once.
        light = mix(light, under + (1.0 - _Other.z) * 0.45 * vec3(1.0, 0.62, 0.85), crack);
        // Cut edges catch the light from below.
        light += (1.0 - crack) * shown * smoothstep(0.022, 0.0, edge) * vec3(1.0, 0.70, 0.86) * 0.55 * _Other.w;
    }

    return vec4(light, 1.0);
}
