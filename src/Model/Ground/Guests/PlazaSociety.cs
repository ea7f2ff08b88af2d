namespace Velmo;

/// <summary>All who are on one square, as its townspeople know them. Together they speak seldom, and never twice the same.</summary>
public sealed class PlazaSociety(GuestPage page)
{
    private const double BetweenLines = 5, PlayersTalk = 20;
    private const int JumpersAtDoors = 3, LargestGroup = 3;

    private readonly HashSet<string> said = [];
    private readonly Dictionary<string, Vector2> players = [];
    private double lastLine = double.MinValue, lastPlayerLine = double.MinValue;
    private string lastSpeaker = "";
    private int jumpers;

    public GuestPage Page => page;

    /// <summary>Those in the room that its people have taken.</summary>
    public HashSet<int> Seats { get; } = [];

    public List<PlazaGuest> Guests { get; } = [];

    /// <summary>Where players are, by their ids.</summary>
    public IReadOnlyDictionary<string, Vector2> Players => players;

    /// <summary>Only where they are: whoever walks looks there at each step.</summary>
    internal Dictionary<string, Vector2>.ValueCollection PlayerPlaces => players.Values;

    /// <summary>Seconds that have passed.</summary>
    public double Now { get; set; }

    /// <summary>Until the concert begins; below 0 it has.</summary>
    public float Minutes { get; set; } = 60;

    public string Singers { get; set; } = "";

    public string Song { get; set; } = "";

    public int[] Stamps { get; set; } = [];

    public void SetPlayer(string id, Vector2 place)
    {
        if (float.IsFinite(place.X + place.Y)) players[id] = place;
    }

    public void RemovePlayer(string id) => players.Remove(id);

    /// <summary>Whether nobody stands there, and nobody is going there.</summary>
    /// <param name="but">Who asks.</param>
    public bool IsFree(Vector2 place, PlazaGuest? but = null) =>
        Guests.Where(it => it != but && !it.IsInside).Select(static it => it.Goal).Concat(PlayerPlaces).All(it => Vector2.Distance(it, place) > Walker.Room * 1.6f);

    /// <summary>Where somebody may stand who comes.</summary>
    public Vector2 FindArrival(Random dice)
    {
        Vector2[] spots = [.. SquarePlan.Instance.Spots.SelectMany(static it => it)], free = [.. spots.Where(it => IsFree(it))];
        return dice.GetItems(free.Length > 0 ? free : spots, 1)[0];
    }

    /// <summary>Friends go in together, by twos and threes: whoever comes joins their friend, or those who are fewest.</summary>
    public int FindGroup(string friend, int groups)
    {
        int[] sizes = [.. Enumerable.Range(0, groups).Select(group => Guests.Count(it => it.Group == group))];
        return Guests.Find(it => it.Name == friend) is { } found && sizes[found.Group] < LargestGroup ? found.Group : Array.IndexOf(sizes, sizes.Min());
    }

    /// <summary>A player has come: somebody turns round and waves.</summary>
    public void Greet(string id)
    {
        if (players.TryGetValue(id, out Vector2 place)) Nearest(place, 1, 30).FirstOrDefault()?.Answer("comes", place, 1.4f);
    }

    /// <summary>A line of a player. While players talk to each other, townspeople only answer.</summary>
    public void Hear(string id, string line)
    {
        if (lastSpeaker != id && lastSpeaker.Length > 0 && Now - lastPlayerLine < PlayersTalk) arePlayersTalking = Now;
        (lastSpeaker, lastPlayerLine) = (id, Now);
        if (!players.TryGetValue(id, out Vector2 place) || page.Answer(line, MaySay) is not { } acts) return;
        // A question is answered, whatever people are doing.
        (Nearest(place, 1, 9).FirstOrDefault() ?? Guests.Where(static it => it.IsHere).MinBy(it => Vector2.Distance(it.Place, place)))?.Answer(acts, place, 1.8f);
    }

    /// <summary>It is catching: who waves is waved at, who dances is soon joined by two, a stamp gets one back.</summary>
    public void See(Vector2 place, int motionId)
    {
        if (motionId == GuestAct.Wave) Nearest(place, 1, 8).FirstOrDefault()?.Answer("waved at", place, 0.7f);
        else if (GuestAct.IsDance(motionId)) foreach (PlazaGuest guest in Nearest(place, 2, 7)) guest.Answer("danced beside", place, 1.5f);
    }

    public void SeeStamp(Vector2 place) => Nearest(place, 1, 9).FirstOrDefault()?.Answer("stamped at", place, 1.6f);

    /// <summary>Whether there is room for a line of one's own.</summary>
    public bool MayBegin => IsSilent && Now - arePlayersTalking > PlayersTalk;

    /// <summary>Nobody of the town has spoken for a while. Whoever wants to say something waits for that.</summary>
    public bool IsSilent => Now - lastLine > BetweenLines;

    /// <summary>None is said twice, and nobody counts minutes once the concert has begun.</summary>
    public bool MaySay(string line) => !said.Contains(line) && (Minutes > 0 || !line.Contains("{minutes}", StringComparison.Ordinal));

    /// <returns>Whether it may be said now.</returns>
    public bool Take(string line)
    {
        if (!IsSilent || !MaySay(line)) return false;
        lastLine = Now;
        return said.Add(line);
    }

    /// <summary>Three jump when the doors open; the others look up.</summary>
    public bool TakeJump() => jumpers++ < JumpersAtDoors;

    /// <summary>A new evening: all lines can be said again.</summary>
    public void Forget()
    {
        said.Clear();
        jumpers = 0;
    }

    public string Fill(string line, string name) => line
        .Replace("{singers}", Singers, StringComparison.Ordinal).Replace("{song}", Song, StringComparison.Ordinal)
        .Replace("{minutes}", Minutes > 1 ? $"{(int)MathF.Ceiling(Minutes)} minutes" : "1 minute", StringComparison.Ordinal).Replace("{name}", name, StringComparison.Ordinal);

    private double arePlayersTalking = double.MinValue;

    private IEnumerable<PlazaGuest> Nearest(Vector2 place, int count, float reach) => Guests
        .Where(it => it.IsFree && Vector2.Distance(it.Place, place) is > 0.01f and var distance && distance < reach)
        .OrderBy(it => Vector2.Distance(it.Place, place)).Take(count);
}
