/*
 * Paints the field of a live onto a canvas with the game's shaders, which Compile rewrites once,
 * when the type is first used. DrawFloor, DrawRibbon and DrawNote set the uniforms of a shader and
 * let Fill run it over a rectangle; DrawKeys uses a plain brush. At gives the places for notes,
 * ribbons and keys: lanes meet in one point at view 0 and are at full width at view 1. Later calls
 * paint over earlier ones, so the floor comes first, then ribbons, then notes.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Help;

/// <summary>The field of a live as the game shows it, painted by the game's own shaders: whoever has seen the picture knows the notes.</summary>
/// <param name="middle">Where the judgement line has its middle.</param>
/// <param name="unit">Pixels for a unit of the field.</param>
internal sealed class FieldPicture(SKCanvas canvas, SKPoint middle, float unit)
{
    /// <summary>
    /// In units of the field. The shader texts below repeat -2.96, 5.46 and their distance 8.42 as
    /// plain numbers, so a change here has to be made there too. With 50 pixels to a unit, the
    /// right border at view 0.5 lies 178.5 pixels beside the middle and 210.5 above the line.
    /// </summary>
    private const float Horizon = 5.46f, Line = -2.96f, LaneWidth = 1.19f;
    private const int Lanes = 12;

    /// <summary>
    /// After the uniforms and the given line come pairs of a text and its replacement. Runtime
    /// effects know neither fwidth nor round. The field's x changes by 1 / _unit from one pixel to
    /// the next, which is 0.02 at 50 pixels a unit, so that value can stand for fwidth.
    /// </summary>
    private static readonly SKRuntimeEffect Floor = Compile("LaneFloor", "uniform float2 _middle; uniform float _unit;",
        "float2 field = float2((p.x - _middle.x) / _unit, -2.96 + (_middle.y - p.y) / _unit);", "fwidth(field.x)", "(1.0 / _unit)", "round(lane)", "floor(lane + 0.5)", "round(abs(lane))", "floor(abs(lane) + 0.5)");

    /// <summary>
    /// The borders in _lanes hold at the judgement line. The factor (5.46 - y) / 8.42 is 1 there
    /// and 0 at the horizon, so both borders run together with the lanes.
    /// </summary>
    private static readonly SKRuntimeEffect Ribbon = Compile("LongNoteLine", "uniform float2 _middle; uniform float _unit; uniform float2 _lanes;",
        "float2 field = float2((p.x - _middle.x) / _unit, -2.96 + (_middle.y - p.y) / _unit); float2 uv1 = _lanes * (5.46 - field.y) / 8.42; float2 uv2 = float2(0.6, 0.0);",
        "fwidth(field.x)", "(1.0 / _unit)", "length(vec2(dFdx(sideways), dFdy(sideways)))", "(1.15 / _unit)");

    /// <summary>
    /// The face is added to u as a whole number, and the clamp keeps each pixel inside its own
    /// face, so that no neighbour shows at the edge. The height is turned round because p.y grows
    /// downwards.
    /// </summary>
    private static readonly SKRuntimeEffect Notes = Compile("Note", "uniform float4 _area; uniform float2 _face;",
        "float2 uv = _face + clamp(float2((p.x - _area.x) / _area.z, 1.0 - (p.y - _area.y) / _area.w), 0.001, 0.999); float2 _pixels = 1.0 / _area.zw;",
        "vec2(length(vec2(dFdx(uv.x), dFdy(uv.x))), length(vec2(dFdx(uv.y), dFdy(uv.y))))", "_pixels");

    public void DrawFloor()
    {
        using var uniforms = new SKRuntimeEffectUniforms(Floor) { ["_middle"] = new[] { middle.X, middle.Y }, ["_unit"] = unit, ["_Opacity"] = 1f, ["_Fever"] = 0f };
        // Covers a picture of up to 4000 pixels each way; the shader works out from the middle
        // where the lanes are.
        Fill(Floor, uniforms, SKRect.Create(0, 0, 4000, 4000));
        using var line = new SKPaint { Color = SKColors.White, IsAntialias = true };
        // Twelve lanes of 1.19 make 7.14 units to each side, which is 357 pixels at 50 pixels a
        // unit.
        float half = LaneWidth * Lanes / 2 * unit;
        SKRect area = SKRect.Create(middle.X - half, middle.Y - 2.5f, 2 * half, 5);
        using (SKMaskFilter blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7))
        using (var shine = new SKPaint { Color = new SKColor(158, 140, 255), MaskFilter = blur }) canvas.DrawRect(SKRect.Inflate(area, 0, 4), shine);
        canvas.DrawRect(area, line);
    }

    /// <param name="view">0 far away, 1 on the line.</param>
    /// <param name="face">As the game numbers them: tap, hold, point, flick.</param>
    public void DrawNote(int firstLane, int lastLane, float view, int face)
    {
        // The middle between the outer borders of the lanes: 4 to 7 gives 6, the centre of the
        // field.
        SKPoint at = At((firstLane + lastLane + 1) / 2f, view);
        // A note on one lane is 2.06 units wide, and each further lane adds 1.2178, so lanes 4 to
        // 7 give 5.7134. Draw shrinks this with the view.
        Draw(at, new SKPoint(((lastLane - firstLane) * 1.2178f) + 2.06f, 1.7222f), view, face);
        if (face != 3) return;
        // A flick has two more pictures above it, 0.75 and 1.6 units up on the line and closer
        // together further away.
        for (int i = 0; i < 2; i++) Draw(new SKPoint(at.X, at.Y - ((0.75f + (0.85f * i)) * unit * view)), new SKPoint(1.5f, 1.5f), view, 6);
    }

    /// <summary>
    /// The start has to be further away than the end, so from is the smaller number; otherwise the
    /// rectangle has no positive height. It spans the whole width, and the shader keeps to the
    /// lanes. Each side is drawn in by 0.12 of a lane: lanes 4 to 7 give borders at -2.2372 and
    /// 2.2372.
    /// </summary>
    public void DrawRibbon(int firstLane, int lastLane, float from, float to)
    {
        using var uniforms = new SKRuntimeEffectUniforms(Ribbon)
        {
            ["_middle"] = new[] { middle.X, middle.Y }, ["_unit"] = unit, ["_lanes"] = new[] { (firstLane - 6 + 0.12f) * LaneWidth, (lastLane - 5 - 0.12f) * LaneWidth },
        };
        SKPoint top = At(6, from), bottom = At(6, to);
        Fill(Ribbon, uniforms, SKRect.Create(0, top.Y, 4000, bottom.Y - top.Y));
    }

    /// <summary>The keys of the lanes; some are pressed.</summary>
    public void DrawKeys(int firstPressed, int lastPressed)
    {
        var brush = new Brush(canvas);
        for (int i = 0; i < Lanes; i++)
        {
            SKPoint at = At(i + 0.5f, 1);
            bool isPressed = i >= firstPressed && i <= lastPressed;
            // Keys hang below the judgement line, with their upper edge 0.43 units under it. At
            // 0.86 wide and 1.19 apart they do not touch.
            float y = at.Y + (0.86f * unit), size = 0.86f * unit;
            if (isPressed)
            {
                brush.Box(SKRect.Create(at.X - (size / 2), y - (size / 2) + 4, size, size), size * 0.26f, Palette.Rose, Palette.Rose);
                brush.Box(SKRect.Create(at.X - (size / 2), y - (size / 2), size, size), size * 0.26f, SKColors.White, SKColors.White);
            }

            // There is one letter for each lane, so more lanes need more letters here.
            brush.Text("QWERTYUIOP[]"[i].ToString(), at.X, y, 0.46f * unit, isPressed ? Palette.Ink : SKColors.White.WithAlpha(190));
        }
    }

    /// <summary>The point of a lane on its way down, counted from the left border.</summary>
    public SKPoint At(float lane, float view) =>
        new(middle.X + ((lane - 6) * LaneWidth * view * unit), middle.Y - ((Horizon - Line) * (1 - view) * unit));

    private void Draw(SKPoint at, SKPoint size, float view, int face)
    {
        // Both sides shrink with the view, so at view 0 nothing is left to paint.
        float wide = size.X * view * unit, tall = size.Y * view * unit;
        SKRect area = SKRect.Create(at.X - (wide / 2), at.Y - (tall / 2), wide, tall);
        using var uniforms = new SKRuntimeEffectUniforms(Notes) { ["_area"] = new[] { area.Left, area.Top, wide, tall }, ["_face"] = new[] { face, 0f } };
        Fill(Notes, uniforms, area);
    }

    private void Fill(SKRuntimeEffect effect, SKRuntimeEffectUniforms uniforms, SKRect area)
    {
        using SKShader shader = effect.ToShader(uniforms);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
    }

    /// <summary>Takes a shader of the game as it is. What comes from corners there is worked out for each pixel here.</summary>
    private static SKRuntimeEffect Compile(string name, string uniforms, string given, params string[] exchanged)
    {
        string text = EmbeddedText.Read($"field/{name}.glsl");
        // Only what follows the marker is used, so the page has to hold it.
        text = text[(text.IndexOf("#pass blend", StringComparison.Ordinal) + "#pass blend".Length)..];
        // Texts are exchanged in the given order, and their number has to be even.
        for (int i = 0; i < exchanged.Length; i += 2) text = text.Replace(exchanged[i], exchanged[i + 1]);
        int paint = text.IndexOf("vec4 paint()", StringComparison.Ordinal), body = text.IndexOf('{', paint) + 1;
        // What stands before paint() stays in front of main. Its body moves into main behind the
        // given lines, which declare what the game's other stage would hand over, and keeps its
        // own closing brace.
        text = $"{uniforms}\n{text[..paint]}\nhalf4 main(float2 p)\n{{\n{given}\nfloat4 color = float4(1.0);\n{text[body..]}";
        // Skia gives null for a text that it cannot compile. As this runs while the static fields
        // are set, the exception reaches the first user of the type wrapped in a
        // TypeInitializationException.
        return SKRuntimeEffect.CreateShader(text, out string errors) ?? throw new InvalidDataException($"{name}: {errors}");
    }
}
