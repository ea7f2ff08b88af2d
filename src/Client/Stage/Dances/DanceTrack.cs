namespace Velmo;

/// <summary>
/// What somebody dances. A clip is named after steps, with commas between them: "point,wave beats 16 at 1.2,0.4". The pose follows from the time
/// alone, so any team can dance any song, and every moment can be gone to.
/// </summary>
public sealed class DanceTrack : TimelineTrack
{
    protected override TrackPlayer CreatePlayer(TimelineDirector director, SceneObject? target)
    {
        if (Dancer.Of(target) is not { } dancer) return new Player(null, null);
        DancePhrase[] phrases = [.. Clips.Select(static clip => (DancePhrase)clip.Content! with { Start = clip.Start, Length = clip.Length })];
        return new Player(dancer, new Dance(dancer.Body, phrases, dancer.Seat));
    }

    protected override object FindContent(AssetSet assets, TimelineClip clip, Clip? movement, IReadOnlyDictionary<string, string> words) =>
        DancePhrase.Read(clip.Start, clip.Length, clip.Name, words);

    private sealed class Player(Dancer? dancer, Dance? dance) : TrackPlayer
    {
        protected override void Show(double time, bool hasJumped, List<Action> calls)
        {
            if (!dancer.IsAlive()) return;
            dance!.PoseAt(time);
            dancer!.Show(dance);
            // Hair would fly through the room behind whoever is suddenly elsewhere.
            if (hasJumped) dancer.Model.ResetSpringBone();
        }
    }
}
