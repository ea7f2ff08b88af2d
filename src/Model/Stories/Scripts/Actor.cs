namespace Velmo;

/// <summary>Somebody of a story while it is directed: where they are and how they look by now.</summary>
internal sealed class Actor(ScriptPerson person)
{
    /// <summary>Lines of their own until they may do the same thing again.</summary>
    private const int Variety = 4;

    /// <summary>How strong faces calm down while nobody asks for anything.</summary>
    private static readonly Dictionary<string, string> Calmer = new()
    {
        ["laugh"] = "joy", ["joy"] = Director.Calm, ["surprise"] = "earnest", ["angry"] = "sulk", ["wink"] = "joy", ["yawn"] = "sleepy",
        ["smile"] = Director.Calm, ["think"] = Director.Calm,
    };

    private readonly Dictionary<string, int> gestures = [];

    public ScriptPerson Person => person;

    public ScenarioCharacterLayout.Side Side { get; set; }

    public float OffsetX { get; set; }

    public string Clothes { get; set; } = "";

    /// <summary>With which the last thing that they did has ended.</summary>
    public string Face { get; set; } = Director.Calm;

    /// <summary>For which the page has asked.</summary>
    public string ShownFace { get; set; } = Director.Calm;

    /// <summary>What their body did last: a gesture, or a turn.</summary>
    public string Pose { get; set; } = "";

    public bool HasTurnedAway => Pose is "away-left" or "away-right";

    public bool IsAsleep => Face == "asleep";

    public int LinesSaid { get; set; }

    public bool IsHologram { get; set; }

    /// <summary>None when the face is calm enough.</summary>
    public string? CalmerFace => Calmer.GetValueOrDefault(Face);

    public ScriptStanding Now => new(person, Side, OffsetX, Clothes, Director.IsTurn(Pose) ? Director.MotionOf(this, Pose) : "", ShownFace);

    /// <returns>Whether it is long ago that they did that.</returns>
    public bool IsFresh(ScriptGesture gesture)
    {
        if (gestures.TryGetValue(gesture.Name, out int last) && LinesSaid - last < Variety) return false;
        gestures[gesture.Name] = LinesSaid;
        return true;
    }
}
