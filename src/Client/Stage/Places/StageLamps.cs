namespace Velmo;

/// <summary>
/// A row of lamps on a stage: what shines out of them, their beams, and the pools of light on the floor below. All are one mesh, which the shader
/// puts up. Each child is a lamp. They hang and shine down, or stand and shine up.
/// </summary>
public sealed class StageLamps : StageProp
{
    public const int Most = 8;

    private const float Floor = 0.02f;

    private static readonly ValueName Places = "_LampPlaces", Ends = "_LampEnds", Colors = "_LampColors", HazeValue = "_LampHaze";

    private readonly Vector4[] places = new Vector4[Most], ends = new Vector4[Most], colors = new Vector4[Most];
    private readonly List<CharacterModel> people = [];
    private StageLamp[] lamps = [];

    public float Strength { get; set; } = 1;

    public Color Color { get; set; } = Color.White;

    /// <summary>The colour of every second lamp.</summary>
    public Color Between { get; set; } = Color.White;

    /// <inheritdoc cref="StageLamp.Lean"/>
    public float Lean { get; set; }

    /// <inheritdoc cref="StageLamp.Tilt"/>
    public float Tilt { get; set; }

    /// <summary>Degrees between the outer two: above 0 the row opens like a fan.</summary>
    public float Fan { get; set; }

    /// <summary>They stand on the floor and shine up.</summary>
    public bool ShinesUp { get; set; }

    /// <summary>Each shines at whoever has its place in the formation, wherever that person goes. Without anybody there it is dark.</summary>
    public bool FollowsPeople { get; set; }

    /// <summary>How far a beam can be seen, in metres.</summary>
    public float Reach { get; set; } = 9;

    /// <summary>How wide a beam is a metre away from its lamp.</summary>
    public float Width { get; set; } = 0.09f;

    /// <summary>How thick the air is in which a beam shows.</summary>
    public float Haze { get; set; } = 1.7f;

    /// <summary>Looks again who stands on the stage.</summary>
    public void FindPeople()
    {
        people.Clear();
        for (SceneObject? at = SceneObject.Parent; FollowsPeople && people.Count == 0 && at is not null; at = at.Parent)
            people.AddRange(at.GetComponentsInChildren<CharacterModel>());
    }

    protected override void OnFirstFrame()
    {
        lamps = [.. this.GetComponentsInChildren<StageLamp>().Take(Most)];
        if (Renderer is MeshRenderer renderer) renderer.Mesh = StageLampMesh.Of(lamps.Length);
        FindPeople();
    }

    protected override void OnLateUpdate()
    {
        if (Values is not { } values) return;
        for (int i = 0; i < lamps.Length; i++) Aim(i, lamps[i]);
        values.Set(Places, places);
        values.Set(Ends, ends);
        values.Set(Colors, colors);
        values.Set(HazeValue, Haze);
    }

    private void Aim(int i, StageLamp lamp)
    {
        Vector3 from = lamp.Transform.Position, to;
        float strength = Strength * lamp.Strength;
        if (FollowsPeople)
        {
            if (PersonAt(i) is { } person) to = person.Transform.Position with { Y = 0 };
            else (to, strength) = (from, 0);
        }
        else
        {
            float aside = lamps.Length > 1 ? (float)i / (lamps.Length - 1) - 0.5f : 0;
            (float lean, float tilt) = (float.DegreesToRadians(Lean + lamp.Lean + Fan * aside), float.DegreesToRadians(Tilt + lamp.Tilt));
            // The crowd sees the right at −X.
            var way = Vector3.Normalize(new Vector3(-MathF.Tan(lean), ShinesUp ? 1 : -1, MathF.Tan(tilt)));
            to = from + way * (ShinesUp ? Reach : MathF.Min(Reach * 2, (Floor - from.Y) / way.Y));
        }

        places[i] = new Vector4(from, Width);
        ends[i] = new Vector4(to, !ShinesUp && to.Y <= Floor ? 1 : 0);
        colors[i] = (i % 2 == 0 ? Color : Between).ToVector4() * strength;
    }

    private CharacterModel? PersonAt(int place)
    {
        foreach (CharacterModel person in people)
            if (person.FormationId == place && person.IsAlive() && person.SceneObject.ActiveInHierarchy) return person;
        return null;
    }
}
