namespace Velmo;

/// <summary>All that pages of stories can name. The builder writes it down, so that the game reads pages, too.</summary>
public sealed class ScriptWords
{
    public ScriptPerson[] People = [];

    /// <summary>Without "face_".</summary>
    public string[] Faces = [];

    public ScriptGesture[] Gestures = [];

    /// <summary>With their hour: "workshop_night".</summary>
    public string[] Places = [];

    public string[] Music = [];

    /// <summary>Cues of the pack that every story has.</summary>
    public string[] Sounds = [];

    public string[] Effects = [];
    public string[] Movies = [];

    private const string CueStart = "SE_STORY_";

    public ScriptPerson? FindPerson(string name) => Array.Find(People, person => person.Name == name);

    /// <summary>The sound "scissors down" is the cue "SE_STORY_SCISSORS_DOWN".</summary>
    public string? FindSound(string words)
    {
        string cue = CueStart + words.Replace(' ', '_').ToUpperInvariant();
        return Sounds.Contains(cue) ? cue : null;
    }

    /// <summary>What the body does to a word: its own gesture, else one that goes with that face.</summary>
    public ScriptGesture? FindGesture(string word, string face) =>
        Array.Find(Gestures, gesture => gesture.Word == word && gesture.Mood == face) ?? Array.Find(Gestures, gesture => gesture.Word == word)
        ?? Array.Find(Gestures, gesture => gesture.Mood == word);

    public string NamesOfSounds => string.Join(", ", Sounds.Select(static cue => cue[CueStart.Length..].Replace('_', ' ').ToLowerInvariant()));

    public string NamesOfGestures => string.Join(", ", Gestures.Select(static gesture => gesture.Word).Except(Faces).Distinct());
}
