// The final picture of a stage. The numbers of its passes are fixed; those that nobody needs yet show a picture as it is.
uniform sampler2D _DepthTexture;
uniform float _Distance;
uniform float _TransitionRange;
uniform float _FocalRegion;
uniform float _Sat;

// 0 is sharp. The stage tells 0 for what is too near, a half for what is in focus, 1 for what is too far. Where nothing stands, the sky is
// as far away as the camera can see.
float outOfFocus(vec2 at)
{
    vec4 told = texture(_DepthTexture, at);
    float sky = clamp((1.0 - _Distance - _FocalRegion * 0.5) * _TransitionRange, 0.0, 1.0);
    return clamp(abs(told.r * 2.0 - told.a) + sky * (1.0 - told.a), 0.0, 1.0);
}

// A texel, by how much it counts. What is sharp counts little in a blur: else people would shine out into the background.
vec4 weighed(vec2 at, float leavesSharp)
{
    float weight = mix(1.0, max(outOfFocus(at), 0.0625), leavesSharp);
    return vec4(picture(at).rgb * weight, weight);
}

vec4 reduced(float leavesSharp)
{
    // Between the texels, so that each step mixes four of them.
    vec2 quarter = vec2(dFdx(uv.x), dFdy(uv.y)) * 0.25, other = vec2(quarter.x, -quarter.y);
    return (weighed(uv + quarter, leavesSharp) + weighed(uv - quarter, leavesSharp) + weighed(uv + other, leavesSharp) + weighed(uv - other, leavesSharp)) * 0.25;
}

vec3 saturated(vec3 light, float by) { return max(mix(vec3(dot(light, vec3(0.299, 0.587, 0.114))), light, by), 0.0); }

// 0
#pass opaque
vec4 paint() { return picture(uv); }

// 1
#pass opaque
vec4 paint() { return picture(uv); }

// 2: much smaller, to be blurred: colours by their focus, lights as they are.
#pass opaque
uniform float _LeavesSharp;
vec4 paint() { return reduced(_LeavesSharp); }

// 3
#pass opaque
vec4 paint() { return picture(uv); }

// 4: all together.
#pass opaque
uniform sampler2D _DepthOfFieldTex;
uniform sampler2D _SatTex;
uniform sampler2D _BrightnessTex;
uniform vec4 _DarkColor;
uniform vec4 _BrightColor;
uniform vec4 _DarkPosition;
uniform vec4 _LightVector;
uniform vec4 _IncidentLightColor;
uniform vec4 _IncidentLightVector;
uniform float _SatAlpha;
uniform float _Saturation;
uniform float _BloomBlendMode;
uniform float _FadeOut;

vec3 incidentLight()
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    vec2 way = (uv - _IncidentLightVector.xy) * vec2(size.x / size.y, 1.0);
    float left = _IncidentLightVector.z > 0.0 ? max(0.0, 1.0 - dot(way, way) * _IncidentLightVector.z) : 0.0;
    return _IncidentLightColor.rgb * left * left;
}

vec4 paint()
{
    vec4 blurred = texture(_DepthOfFieldTex, uv);
    vec3 light = mix(picture(uv).rgb, blurred.rgb / max(blurred.a, 0.01), outOfFocus(uv));
    light = mix(light, texture(_SatTex, uv).rgb, _SatAlpha);
    light = saturated(light, _Saturation);
    float bright = clamp(dot(uv - _DarkPosition.xy, _LightVector.xy) * _LightVector.w, 0.0, 1.0);
    light *= mix(_DarkColor.rgb, _BrightColor.rgb, bright) * 2.0;
    vec3 glow = texture(_BrightnessTex, uv).rgb;
    light += _BloomBlendMode > 0.5 ? glow * (1.0 - min(light, 1.0)) : glow;
    light = min(light + incidentLight(), 1.0);
    return vec4(_FadeOut < 0.0 ? light * (1.0 + _FadeOut) : mix(light, vec3(1.0), _FadeOut), 1.0);
}

// 5: the soft picture, with colours of its own strength.
#pass opaque
vec4 paint() { return vec4(saturated(reduced(0.0).rgb, _Sat), 1.0); }
