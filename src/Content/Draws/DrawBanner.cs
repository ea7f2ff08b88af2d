using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Draws;

/// <summary>What invites to a draw: pages with the people who are featured, two on each in a place of theirs, and a sign with its name.</summary>
internal sealed class DrawBanner
{
    public const int Width = 2400, Height = 1440;

    public const int PeopleOnAPage = 2;

    private readonly MasterGacha draw;

    public DrawBanner(MasterGacha draw)
    {
        this.draw = draw;
        // The tables' check names those that don't exist.
        Card[] featured = [.. (draw.gachaPickups ?? []).Select(pickup => CardReader.All.FirstOrDefault(card => card.Id == pickup.cardId)).OfType<Card>()];
        Featured = featured.Length > 0 ? featured : [CardReader.All[0]];
    }

    public Card[] Featured { get; }

    public int Pages => (Featured.Length + PeopleOnAPage - 1) / PeopleOnAPage;

    /// <summary>Left and below on the right is room for words and buttons.</summary>
    public SKImage DrawPage(int page)
    {
        Card[] cards = [.. Featured.Skip(page * PeopleOnAPage).Take(PeopleOnAPage)];
        Setting setting = cards[0].After.Setting with { Front = null, Seat = null, Lantern = 0, Shade = null, Seed = $"{draw.assetbundleName} {page}" };
        Actor[] people = cards.Length == 1
            ? [Place(cards[0], 830, 370, 3.3f)]
            : [Place(cards[1], 1175, 335, 2.6f), Place(cards[0], 700, 385, 3.1f)];
        return ScenePainter.Draw(setting, people, Width, Height, new SKRect(0, 13, Scenery.Width, 13 + (Scenery.Width * Height / Width)));
    }

    /// <summary>The name before the faces of the first page, for tabs and lists.</summary>
    public SKImage DrawSign() => Picture.Draw(960, 540, canvas =>
    {
        using SKImage page = DrawPage(0);
        canvas.DrawImage(page, SKRect.Create(660, 130, 1440, 810), SKRect.Create(0, 0, 960, 540), new SKSamplingOptions(SKCubicResampler.Mitchell));
        var brush = new Brush(canvas);
        using var shade = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new SKPoint(0, 300), new SKPoint(0, 540), [Ink.WithAlpha(0), Ink.WithAlpha(225)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(shade);
        float size = MathF.Min(96, 96 * 880 / Brush.WidthOf(draw.name!, 96));
        brush.Text(draw.name!, 480, 455, size, Ink, size * 0.22f);
        brush.Text(draw.name!, 480, 455, size, SKColors.White);
    });

    private static SKColor Ink => Tint.Of("#2b1f55");

    /// <summary>As one of their pictures shows them, or as they like to stand where those show them lying, from behind or from the side.</summary>
    private static Actor Place(Card card, float x, float y, float size)
    {
        Actor? own = new[] { card.After.Actor, card.Before.Actor }.FirstOrDefault(static actor =>
            actor.Spin == 0 && actor.Pose is { IsFromBehind: false, Trunk: 1 } && MathF.Abs(actor.Pose.HeadTurn) < 40);
        Traits person = card.Person;
        own ??= new Actor(person, Poses.Of(person.Stance), Mood.Of(person.Mood), person.Outfits["stage"]) { Face = default, Scale = 1 };
        return own with { Outfit = person.Outfits["stage"], Face = new Vector2(x, y), Scale = size };
    }
}
