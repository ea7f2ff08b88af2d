layout(location = 0) in vec3 cornerPosition;
layout(location = 1) in vec4 cornerColor;
layout(location = 2) in vec2 cornerUv;
layout(location = 3) in uint cornerStyle;

uniform mat4 _ViewProjection;

// Seen straight on, nothing is nearer than anything else, and software drivers save a division for each pixel.
#ifdef FLAT
#define between noperspective
#else
#define between smooth
#endif

between out vec4 color;
between out vec2 place;
#ifndef STYLED
between out vec4 tinted;
#endif

#ifdef MESH
layout(location = 4) in vec2 cornerUv1;
layout(location = 5) in vec2 cornerUv2;
layout(location = 6) in vec2 cornerUv3;
layout(location = 7) in vec2 cornerUv4;
layout(location = 8) in vec3 cornerNormal;
between out vec2 uv1;
between out vec2 uv2;
between out vec2 uv3;
between out vec2 uv4;

// In the world. A #corners part may read them, too.
between out vec3 normal;
between out vec3 spot;
#endif

#if SLOTS > 1
flat out int slot;
#endif

#if defined(STYLED) || defined(BONES)
uniform samplerBuffer _Styles;
#endif

#ifdef BONES
layout(location = 9) in uvec4 cornerBones;
layout(location = 10) in vec4 cornerShares;
uniform int _FirstBone;

#ifdef COPIES
uniform int _FirstCopy;
uniform int _PoseRows;

// What this copy of the mesh is told; 0 is its place and its turn, 1 begins with its pose and its size.
vec4 copyRow(int i) { return texelFetch(_Styles, _FirstCopy + gl_InstanceID * 3 + i); }
#endif

// Three rows that take a place of the mesh into the world: those of its bones, mixed by their shares.
mat3x4 worldRows()
{
    mat3x4 rows = mat3x4(0.0);
    for (int i = 0; i < 4; i++)
    {
        int row = _FirstBone + int(cornerBones[i]) * 3;
#ifdef COPIES
        row += int(copyRow(1).x) * _PoseRows;
#endif
        rows += cornerShares[i] * mat3x4(texelFetch(_Styles, row), texelFetch(_Styles, row + 1), texelFetch(_Styles, row + 2));
    }

#ifdef COPIES
    vec4 at = copyRow(0);
    float size = copyRow(1).y, s = sin(at.w) * size, c = cos(at.w) * size;
    rows = mat3x4(rows[0] * c + rows[2] * s, rows[1] * size, rows[2] * c - rows[0] * s);
    rows[0].w += at.x;
    rows[1].w += at.y;
    rows[2].w += at.z;
#endif
    return rows;
}
#elif defined(MESH)
uniform mat4 _World;
mat3x4 worldRows() { return mat3x4(transpose(_World)); }
#endif

#ifdef STYLED
uniform int _FirstClip;
flat out vec4 kind;
flat out vec4 measures;
flat out vec4 corners;
flat out vec4 part;
flat out vec4 clipBox;
between out vec2 clipPlace;
#endif

vec4 project(vec4 world);

void main()
{
    color = cornerColor;
    place = cornerUv;
#ifndef STYLED
    tinted = vec4(color.rgb * color.a, color.a);
#endif
    vec4 world = vec4(cornerPosition, 1.0);

#ifdef MESH
    mat3x4 rows = worldRows();
    spot = world * rows;
    world.xyz = spot;
    normal = vec4(cornerNormal, 0.0) * rows;
    uv1 = cornerUv1;
    uv2 = cornerUv2;
    uv3 = cornerUv3;
    uv4 = cornerUv4;
#endif

#if SLOTS > 1
    slot = int(cornerStyle >> 20u) & 15;
#endif

#ifdef STYLED
    int style = int(cornerStyle & 0xFFFFFu) * 4;
    kind = texelFetch(_Styles, style);
    measures = texelFetch(_Styles, style + 1);
    corners = texelFetch(_Styles, style + 2);
    part = texelFetch(_Styles, style + 3);

    int clip = _FirstClip + int(cornerStyle >> 24u) * 3;
    clipPlace = vec2(dot(texelFetch(_Styles, clip), world), dot(texelFetch(_Styles, clip + 1), world));
    clipBox = texelFetch(_Styles, clip + 2);
#endif

    gl_Position = project(world);
}
