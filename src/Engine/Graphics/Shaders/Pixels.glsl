#ifdef FLAT
#define between noperspective
#else
#define between smooth
#endif

between in vec4 color;
between in vec2 place;
layout(location = 0) out vec4 result;

// What a pass paints into the further pictures of its target, if it has any.
#if TARGETS > 1
layout(location = 1) out vec4 second;
#else
vec4 second;
#endif
#if TARGETS > 2
layout(location = 2) out vec4 third;
#else
vec4 third;
#endif

// Where in the picture this pixel lies.
vec2 uv;

#ifdef MESH
between in vec2 uv1;
between in vec2 uv2;
between in vec2 uv3;
between in vec2 uv4;
between in vec3 normal;
between in vec3 spot;
#else
const vec2 uv1 = vec2(0.0), uv2 = vec2(0.0), uv3 = vec2(0.0), uv4 = vec2(0.0);
const vec3 normal = vec3(0.0), spot = vec3(0.0);
#endif

uniform sampler2D _MainTex;

#if SLOTS > 1
flat in int slot;
uniform sampler2D _Slot1;
#endif
#if SLOTS > 2
uniform sampler2D _Slot2;
uniform sampler2D _Slot3;
#endif
#if SLOTS > 4
uniform sampler2D _Slot4;
uniform sampler2D _Slot5;
uniform sampler2D _Slot6;
uniform sampler2D _Slot7;
#endif

// How far the eye of a stage is set, in parts of what its camera sees.
uniform vec4 _Pre_DepthParam;
uniform float _Pre_Distance;
uniform float _Pre_TransitionRange;
uniform float _Pre_FocalRegion;

// What a solid thing on a stage paints into "second": 0 is too near, a half is sharp, 1 is too far.
vec4 focus()
{
    float beyond = _Pre_DepthParam.x / gl_FragCoord.w - _Pre_DepthParam.y - _Pre_Distance;
    float blurred = sign(beyond) * max(abs(beyond) - _Pre_FocalRegion * 0.5, 0.0);
    return vec4(clamp(0.5 + blurred * _Pre_TransitionRange, 0.0, 1.0), 0.0, 0.0, 1.0);
}

vec4 texel(vec2 at)
{
#if SLOTS > 1
    if (slot == 1) return texture(_Slot1, at);
#endif
#if SLOTS > 2
    if (slot == 2) return texture(_Slot2, at);
    if (slot == 3) return texture(_Slot3, at);
#endif
#if SLOTS > 4
    if (slot == 4) return texture(_Slot4, at);
    if (slot == 5) return texture(_Slot5, at);
    if (slot == 6) return texture(_Slot6, at);
    if (slot == 7) return texture(_Slot7, at);
#endif
    return texture(_MainTex, at);
}

#ifdef STYLED
flat in vec4 kind;
flat in vec4 measures;
flat in vec4 corners;
flat in vec4 part;
flat in vec4 clipBox;
between in vec2 clipPlace;

// The picture at a place, its colours multiplied by its opacity. White where a shape or a glyph has none.
vec4 picture(vec2 at) { return IS_SHAPE && !IS_FILLED || IS_GLYPH ? vec4(1.0) : texel(at); }

// How much of a blurred straight edge is left at a distance from it; 0.5 on the edge itself.
float blurred(float outside, float blur)
{
    float x = -outside * 2.0 / blur;
    return 1.0 / (1.0 + exp(-x * (1.5976 + 0.07056 * x * x)));
}

float edge(float outside, float pixel, float blur)
{
    return IS_BLURRED && blur > 0.0 ? blurred(outside, blur) : clamp(0.5 - outside / pixel, 0.0, 1.0);
}

// How far a place lies outside of the shape; inside it is negative.
float shapeDistance(vec2 at)
{
    vec2 halfSize = measures.xy;
    if (IS_ELLIPSE)
    {
        // Exact at the edge and close enough for the width of a rim around it.
        vec2 unit = at / halfSize;
        float reach = length(unit);
        return max(reach * (reach - 1.0) / max(length(unit / halfSize), 1e-6), -min(halfSize.x, halfSize.y));
    }

    vec2 side = at.x < 0.0 ? corners.xw : corners.yz;
    float corner = at.y > 0.0 ? side.x : side.y;
    vec2 beyond = abs(at) - halfSize + corner;
    return min(max(beyond.x, beyond.y), 0.0) + length(max(beyond, 0.0)) - corner;
}

float shapeCoverage()
{
    float pixel = length(fwidth(place)) * 0.7071;
    float outside = shapeDistance(place);
    if (measures.z > 0.0) outside = abs(outside + measures.z * 0.5) - measures.z * 0.5;
    float covered = edge(outside, pixel, measures.w) * kind.w;
    if (IS_HOLLOW) covered *= 1.0 - edge(shapeDistance(place - part.xy), pixel, part.z);
    return covered;
}

// The vertex colour, multiplied by its opacity as all colours that are painted. A gradient ends at the edge of its shape.
vec4 tint()
{
    vec4 own = IS_SHAPE ? clamp(color, 0.0, 1.0) : color;
    return vec4(own.rgb * own.a, own.a);
}

float glyphCoverage()
{
    vec2 texels = place * part.xy;
    float outside = (0.5 - texel(place).r) * measures.x - measures.y;
    return edge(outside, length(fwidth(texels)) * 0.7071, measures.z);
}

float clipCoverage()
{
    if (clipBox.z < 0.0)
    {
        float corner = -1.0 - (clipPlace.x < 0.0 ? clipBox.z : clipBox.w);
        vec2 beyond = abs(clipPlace) - clipBox.xy + corner;
        float outside = min(max(beyond.x, beyond.y), 0.0) + length(max(beyond, 0.0)) - corner;
        return clamp(0.5 - outside / max(length(fwidth(clipPlace)) * 0.7071, 1e-6), 0.0, 1.0);
    }

    vec2 inside = clipBox.xy - abs(clipPlace);
    vec2 pixel = max(fwidth(clipPlace), 1e-6);
    vec2 left = mix(clamp(inside / pixel + 0.5, 0.0, 1.0), clamp(inside / max(clipBox.zw, 1e-6), 0.0, 1.0), step(1e-6, clipBox.zw));
    return left.x * left.y;
}

float coverage()
{
    float drawn = IS_SHAPE ? shapeCoverage() : IS_GLYPH ? glyphCoverage() : 1.0;
    return IS_CLIPPED ? drawn * clipCoverage() : drawn;
}
#else
vec4 picture(vec2 at) { return texel(at); }
between in vec4 tinted;
vec4 tint() { return tinted; }
#endif

#ifdef MASK
uniform float _CutOff;
#endif

#ifdef OWN_SHADER
uniform vec4 _MainTex_ST;
#endif

vec4 paint();

void main()
{
    uv = place;
#ifdef STYLED
    if (IS_SHAPE) uv = place * part.xy + part.zw;
#endif
#ifdef OWN_SHADER
    uv = uv * _MainTex_ST.xy + _MainTex_ST.zw;
#endif
    second = third = vec4(0.0);
    result = paint();
#ifdef STYLED
    result *= coverage();
    // Less than half a step of a colour, so that soft gradients show no stripes and plain colours stay exact.
    float noise = fract(52.9829 * fract(dot(gl_FragCoord.xy, vec2(0.06711, 0.00584)))) - 0.5;
    if (IS_SHAPE && result.a > 0.0) result.rgb += noise * 0.98 / 255.0;
#endif
#ifdef MASK
    if (result.a <= _CutOff) discard;
#endif
}
