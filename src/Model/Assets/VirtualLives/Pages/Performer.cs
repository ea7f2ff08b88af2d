namespace Velmo;

/// <summary>Somebody on the stage while a talk is directed: where they are by now, and where they look.</summary>
internal sealed class Performer(ScriptPerson person)
{
    public ScriptPerson Person => person;

    public ScenarioCharacterLayout.Side Side { get; set; }

    public Vector3 Place { get; set; }

    /// <summary>Degrees.</summary>
    public float Turn { get; set; }

    public string Face { get; set; } = Director.Calm;

    /// <summary>When they have arrived, and can speak.</summary>
    public float FreeFrom { get; set; }
}
