namespace Velmo;

/// <summary>A face on a stage. A dance says how it looks, a song what its mouth does; together with blinks they become forms of the mesh.</summary>
public sealed class DancerFace
{
    /// <summary>What each look is made of.</summary>
    private static readonly (string Form, float Share)[][] Looks =
    [
        [("smile", 0.7f), ("browsUp", 0.2f)],
        [("smile", 1), ("laughEyes", 1), ("browsUp", 0.5f), ("open", 0.35f)],
        [("smile", 0.5f), ("browsKeen", 0.75f)],
        [("smile", 0.45f), ("browsSoft", 0.6f), ("smileEyes", 0.5f)],
        [("smile", 0.15f)],
        [("smile", 0.9f), ("blinkLeft", 1), ("browsUp", 0.3f)],
        [("smile", 0.35f), ("blinkLeft", 1), ("blinkRight", 1), ("browsSoft", 0.4f)],
    ];

    private static readonly string[] Forms =
        ["smile", "open", "round", "wide", "blinkLeft", "blinkRight", "laughEyes", "smileEyes", "browsUp", "browsKeen", "browsSoft"];

    private readonly SkinnedMeshRenderer mesh;
    private readonly int[] numbers;
    private readonly float[] shares = new float[Forms.Length];
    private readonly (int Form, float Share)[][] looks;
    private (DancerLook From, DancerLook To, float Share) look;

    public DancerFace(SkinnedMeshRenderer mesh)
    {
        this.mesh = mesh;
        numbers = Array.ConvertAll(Forms, mesh.FindMorph);
        looks = Array.ConvertAll(Looks, static look => Array.ConvertAll(look, static part => (Array.IndexOf(Forms, part.Form), part.Share)));
    }

    public void Wear((DancerLook From, DancerLook To, float Share) worn)
    {
        look = worn;
        Show(default, 0);
    }

    /// <param name="blink">1 is shut.</param>
    public void Show(in MouthShape mouth, float blink)
    {
        Array.Clear(shares);
        Mix(look.From, 1 - look.Share);
        Mix(look.To, look.Share);
        // Whoever sings opens the mouth by the vowel alone, and an "o" is no smile.
        shares[1] = float.Lerp(shares[1], mouth.Open, mouth.Presence);
        (shares[2], shares[3]) = (mouth.Round * mouth.Presence, mouth.Wide * mouth.Presence);
        shares[0] *= 1 - mouth.Presence * (0.25f + 0.6f * mouth.Round);
        shares[8] = MathF.Min(1, shares[8] + 0.35f * mouth.Presence * mouth.Open);
        // Eyes that laugh are shut already.
        float open = 1 - shares[6];
        for (int eye = 4; eye <= 5; eye++) shares[eye] = MathF.Max(shares[eye], blink) * open;
        for (int i = 0; i < numbers.Length; i++)
            if (numbers[i] >= 0) mesh.SetMorph(numbers[i], shares[i]);
    }

    private void Mix(DancerLook one, float much)
    {
        foreach ((int form, float share) in looks[(int)one]) shares[form] += share * much;
    }
}
