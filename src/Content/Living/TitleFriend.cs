using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>One of the two who welcome players: turned to the other, in the evening's light, with the sun between them.</summary>
/// <param name="Stand">Where the title puts the model on its stage.</param>
internal sealed record TitleFriend(int Person, Stance Stance, Vector2 Sun, Vector2 Stand)
{
    /// <summary>How much larger the title shows its models.</summary>
    private const float Enlarged = 2.4f;

    private const float UnitSize = 0.0019f;

    /// <summary>What lies in the middle of the stage.</summary>
    private static readonly Vector2 Middle = new(0, 100);

    public static IReadOnlyList<TitleFriend> Both { get; } =
    [
        new(2, new Stance
        {
            Arms = "heart", Trunk = "turn 22 shoulders 4 hips -5", Rest = "HeadX 19 HeadY 3 HeadZ 6 GazeX -0.3 MouthForm 1 Sway 0.6", Idle = "beat",
            Pace = 0.8f, Reach = 0.6f,
        }, new(230, 40), new(0.855f, 0.956f)),
        new(1, new Stance
        {
            Arms = "back", Trunk = "turn -22 shoulders -3 hips 4", Rest = "HeadX -18 HeadY 2 HeadZ -4 GazeX 0.3 MouthForm 0.8 Sway -0.5", Idle = "steady",
            Pace = 0.9f, Reach = 0.8f,
        }, new(-230, 40), new(-0.54f, 1.44f)),
    ];

    public Clip Idle => new Script(Person, Stance).Idle;

    public LivingPerson Paint()
    {
        Vector2 origin = Middle - new Vector2(-Stand.X, Stand.Y) / (Enlarged * UnitSize);
        return LivingPerson.Paint(
            TraitsReader.All[Person], Stance, [Stance.Arms], new Placing(origin, UnitSize), new LayerLight(Hour.Of("golden"), Sun));
    }
}
