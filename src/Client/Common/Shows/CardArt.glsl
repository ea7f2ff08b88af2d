// A card's picture or a layer of it. It can hang in a frame, lie in the night but for one light, or drain into the lines that it was drawn with.
#pass blend
uniform vec4 _Night;     // The colour of its dark, and how much of it there is.
uniform vec4 _Lamp;      // Where light stays (0 to 1), how far, and how much wider than high the picture is.
uniform float _Light;    // Over everything: 1 is as painted.
uniform float _Drain;
uniform vec4 _Line;      // The colour of its lines of light.
uniform float _Gloss;    // A sheen that runs over it: 0 to 1 from corner to corner.
uniform vec4 _Corner;    // Half its size, the radius of its corners, the width of its frame.
uniform vec4 _Frame;
uniform vec4 _OtherFrame;

float grey(vec2 at) { return dot(picture(at).rgb, vec3(0.35, 0.45, 0.2)); }

vec4 paint()
{
    vec4 painted = picture(uv);
    float covers = painted.a;
    vec3 own = painted.rgb / max(covers, 0.001);
    if (_Night.a > 0.0)
    {
        float lamp = exp(-pow(length((uv - _Lamp.xy) * vec2(_Lamp.w, 1.0)) / _Lamp.z, 2.0));
        float bright = dot(own, vec3(0.3, 0.5, 0.2));
        vec3 dark = mix(vec3(0.035, 0.03, 0.11), _Night.rgb, bright * bright * 1.1);
        own = mix(own, mix(dark, own * 1.08, lamp), _Night.a);
    }
    if (_Drain > 0.0)
    {
        vec2 t = 2.6 / vec2(textureSize(_MainTex, 0));
        vec2 slope = vec2(grey(uv + vec2(t.x, 0.0)) - grey(uv - vec2(t.x, 0.0)), grey(uv + vec2(0.0, t.y)) - grey(uv - vec2(0.0, t.y)));
        float line = smoothstep(0.03, 0.20, length(slope));
        vec3 drawn = vec3(0.07, 0.06, 0.20) + vec3(0.10, 0.09, 0.24) * grey(uv) + _Line.rgb * line * 1.5;
        // From the string in the middle outwards, faster where the picture is bright.
        float way = _Drain - abs(uv.y - 0.5) - 0.05 * sin(uv.x * 9.0 + 1.0) - 0.04 * sin(uv.x * 17.0 + 2.0) - 0.16 * (1.0 - grey(uv));
        own = mix(own, drawn, smoothstep(0.0, 0.12, way));
        own += _Line.rgb * smoothstep(0.035, 0.0, abs(way - 0.02)) * 0.55 * step(_Drain, 0.99);
    }
    if (_Gloss > 0.0 && _Gloss < 1.0)
    {
        float at = uv.x * 0.8 + uv.y * 0.35 - _Gloss * 1.5 + 0.2;
        own += vec3(1.0, 0.96, 0.9) * 0.35 * (smoothstep(0.07, 0.0, abs(at)) + smoothstep(0.02, 0.0, abs(at - 0.12)));
    }
    own *= _Light;
    if (_Corner.x > 0.0)
    {
        vec2 place = (uv - 0.5) * 2.0 * _Corner.xy, beyond = abs(place) - _Corner.xy + _Corner.z;
        float off = min(max(beyond.x, beyond.y), 0.0) + length(max(beyond, 0.0)) - _Corner.z, soft = fwidth(off);
        covers *= smoothstep(soft, -soft, off);
        vec3 frame = mix(_Frame.rgb, _OtherFrame.rgb, clamp(0.5 + 0.5 * (uv.x - uv.y), 0.0, 1.0));
        own = mix(own, frame * _Light, smoothstep(-_Corner.w - soft, -_Corner.w + soft, off));
    }
    return vec4(own, 1.0) * covers * color.a;
}
