namespace Velmo;

/// <summary>A movement of the standing people, such as "happy-wave".</summary>
public sealed class ScriptGesture
{
    public string Name = "";

    /// <summary>With which it ends; empty when it leaves the face alone.</summary>
    public string LastFace = "";

    public string Mood => Name[..Name.IndexOf('-', StringComparison.Ordinal)];

    public string Word => Name[(Name.IndexOf('-', StringComparison.Ordinal) + 1)..];

    public string MotionOf(ScriptPerson person) => $"{person.Kind}-{Name}01";

    public string FaceOf(ScriptPerson person) => $"{MotionOf(person)}_f";
}
