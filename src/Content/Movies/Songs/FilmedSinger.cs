using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Reveals;

namespace Velmo.Content.Movies;

/// <summary>Somebody on one side of a movie's picture, with a mouth for each vowel, and eyes that close. Is drawn once and then only moved.</summary>
internal sealed class FilmedSinger : IDisposable
{
    /// <summary>Pixels by which somebody may sink below the picture.</summary>
    public const int Room = 12;

    /// <summary>Degrees: whoever looks further aside has no mouth to sing with.</summary>
    private const float MostTurn = 26;

    private static readonly Dictionary<char, Mouth> Vowels = new()
    {
        ['a'] = Mouth.Wide, ['i'] = Mouth.Grin, ['u'] = Mouth.Small, ['e'] = Mouth.Open, ['o'] = Mouth.Sing, ['n'] = Mouth.Straight,
    };

    private readonly SKImage whole;
    private readonly Dictionary<Mouth, SKImage> mouths = [];
    private readonly SKImage closedEyes;
    private readonly SKRectI mouthAt, eyesAt;
    private readonly int left;

    public FilmedSinger(int person, bool isTrained, bool isLeft)
    {
        CardScene scene = Place(person, isTrained, isLeft);
        // Nobody reaches across the middle.
        left = isLeft ? 0 : SongFilm.Width * 2 / 5;
        whole = Draw(scene, SKRectI.Create(left, 0, SongFilm.Width * 3 / 5, SongFilm.Height + Room));
        (eyesAt, mouthAt) = (At(scene, 0, 92, 34), At(scene, 25, 52, 22));
        closedEyes = Part(scene, scene.Actor.Mood with { Eyes = 0, Winks = false }, eyesAt);
        foreach (Mouth mouth in Vowels.Values) mouths[mouth] = Part(scene, scene.Actor.Mood with { Mouth = mouth }, mouthAt);
    }

    /// <param name="vowel">None when the mouth is closed.</param>
    /// <param name="sink">Pixels by which the singer stands lower.</param>
    public void Draw(SKCanvas canvas, char? vowel, bool blinks, int sink)
    {
        int y = sink - Room;
        canvas.DrawImage(whole, left, y, SKSamplingOptions.Default);
        if (vowel is { } sung) canvas.DrawImage(mouths[Vowels.GetValueOrDefault(sung, Mouth.Open)], mouthAt.Left, mouthAt.Top + y, SKSamplingOptions.Default);
        if (blinks) canvas.DrawImage(closedEyes, eyesAt.Left, eyesAt.Top + y, SKSamplingOptions.Default);
    }

    public void Dispose()
    {
        whole.Dispose();
        closedEyes.Dispose();
        foreach (SKImage mouth in mouths.Values) mouth.Dispose();
    }

    /// <summary>From the best card on which somebody stands upright and looks at us, beside the lanes.</summary>
    private static CardScene Place(int person, bool isTrained, bool isLeft)
    {
        CardScene scene = CardReader.All.Where(card => card.Person.Id == person).OrderByDescending(static card => card.Rarity)
            .Select(card => card.Scene(isTrained)).OrderBy(static scene => Awkwardness(scene.Actor)).First();
        Actor actor = scene.Actor;
        bool looksInwards = actor.Face.X < Scenery.Width / 2 == isLeft;
        Pose pose = (looksInwards ? actor.Pose : actor.Pose.Mirrored()) with { IsFromBehind = false };
        return scene with
        {
            Setting = scene.Setting with { Camera = Camera.Plain, Seat = null, Shade = null, Front = null, Air = null },
            Friends = [],
            Actor = actor with
            {
                Pose = pose.Looking(Math.Clamp(pose.HeadTurn, -MostTurn, MostTurn), pose.HeadTilt, pose.HeadNod),
                Mood = actor.Mood with { Mouth = Mouth.Smile, Eyes = Math.Max(actor.Mood.Eyes, 0.85f), Winks = false },
                Face = new Vector2(Scenery.Width * (isLeft ? 0.23f : 0.77f), 330),
                Scale = 2.7f,
                Spin = 0,
            },
        };
    }

    private static int Awkwardness(Actor actor) =>
        (actor.Spin != 0 ? 4 : 0) + (actor.Pose.IsFromBehind ? 4 : 0) + (MathF.Abs(actor.Pose.HeadTilt) > 14 ? 1 : 0);

    /// <summary>What a singer's picture shows in one of its areas.</summary>
    private static SKImage Draw(CardScene scene, SKRectI area)
    {
        float unit = Scenery.Width / SongFilm.Width;
        SKRect view = SKRect.Create(area.Left * unit, (area.Top - Room) * unit, area.Width * unit, area.Height * unit);
        using SKImage person = LayerPainter.DrawPerson(scene, area.Width, area.Height, view);
        return Picture.Draw(area.Width, area.Height, canvas =>
        {
            canvas.DrawImage(person, 0, 0, SKSamplingOptions.Default);
            SongFilm.Dim(canvas, Room - area.Top, SKBlendMode.SrcATop);
        });
    }

    /// <summary>With some room around it: the light on a figure knows its neighbourhood.</summary>
    private static SKImage Part(CardScene scene, Mood mood, SKRectI area)
    {
        const int room = 48;
        using SKImage around = Draw(scene with { Actor = scene.Actor with { Mood = mood } }, SKRectI.Inflate(area, room, room));
        return around.Subset(SKRectI.Create(room, room, area.Width, area.Height));
    }

    /// <summary>A part of the face.</summary>
    /// <param name="down">Units of the figure below the eyes.</param>
    private static SKRectI At(CardScene scene, float down, float wide, float tall)
    {
        Actor actor = scene.Actor;
        Vector2 eyes = actor.Marks().Eyes, way = Vector2.Transform(Vector2.UnitY, Matrix3x2.CreateRotation(float.DegreesToRadians(actor.Pose.HeadTilt)));
        Vector2 middle = eyes + (way * down);
        float pixels = SongFilm.Width / Scenery.Width;
        SKRect area = SKMatrix.CreateScale(pixels, pixels).PreConcat(actor.Matrix()).MapRect(SKRect.Create(middle.X - (wide / 2), middle.Y - (tall / 2), wide, tall));
        area.Offset(0, Room);
        return SKRectI.Intersect(SKRectI.Ceiling(area), SKRectI.Create(SongFilm.Width, SongFilm.Height + Room));
    }
}
