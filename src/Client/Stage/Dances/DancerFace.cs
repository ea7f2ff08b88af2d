namespace Velmo;

/// <summary>A face on a stage. A dance says how it looks, a song what its mouth does; together with blinks they become forms of the mesh.</summary>
public sealed class DancerFace
{
    /// <summary>What each look is made of.</summary>
    private static readonly Dictionary<DancerLook, (Form Form, float Share)[]> Looks = new()
    {
        [DancerLook.Smile] = [(Form.smile, 0.7f), (Form.browsUp, 0.2f)],
        [DancerLook.Laugh] = [(Form.smile, 1), (Form.laughEyes, 1), (Form.browsUp, 0.5f), (Form.open, 0.35f)],
        [DancerLook.Keen] = [(Form.smile, 0.5f), (Form.browsKeen, 0.75f)],
        [DancerLook.Soft] = [(Form.smile, 0.45f), (Form.browsSoft, 0.6f), (Form.smileEyes, 0.5f)],
        [DancerLook.Calm] = [(Form.smile, 0.15f)],
        [DancerLook.Wink] = [(Form.smile, 0.9f), (Form.blinkLeft, 1), (Form.browsUp, 0.3f)],
        [DancerLook.Dream] = [(Form.smile, 0.35f), (Form.blinkLeft, 1), (Form.blinkRight, 1), (Form.browsSoft, 0.4f)],
    };

    private readonly SkinnedMeshRenderer mesh;
    private readonly int[] numbers;
    private readonly float[] shares;
    private (DancerLook From, DancerLook To, float Share) look;

    public DancerFace(SkinnedMeshRenderer mesh)
    {
        this.mesh = mesh;
        numbers = Array.ConvertAll(Enum.GetNames<Form>(), mesh.FindMorph);
        shares = new float[numbers.Length];
    }

    /// <summary>By their names in the mesh.</summary>
    private enum Form
    {
        smile, open, round, wide, blinkLeft, blinkRight, laughEyes, smileEyes, browsUp, browsKeen, browsSoft,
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
        Share(Form.open) = float.Lerp(Share(Form.open), mouth.Open, mouth.Presence);
        Share(Form.round) = mouth.Round * mouth.Presence;
        Share(Form.wide) = mouth.Wide * mouth.Presence;
        Share(Form.smile) *= 1 - mouth.Presence * (0.25f + 0.6f * mouth.Round);
        Share(Form.browsUp) = MathF.Min(1, Share(Form.browsUp) + 0.35f * mouth.Presence * mouth.Open);
        Shut(ref Share(Form.blinkLeft), blink);
        Shut(ref Share(Form.blinkRight), blink);
        for (int i = 0; i < numbers.Length; i++)
            if (numbers[i] >= 0) mesh.SetMorph(numbers[i], shares[i]);
    }

    /// <summary>Eyes that laugh are shut already.</summary>
    private void Shut(ref float eye, float blink) => eye = MathF.Max(eye, blink) * (1 - Share(Form.laughEyes));

    private ref float Share(Form form) => ref shares[(int)form];

    private void Mix(DancerLook one, float much)
    {
        foreach ((Form form, float share) in Looks[one]) Share(form) += share * much;
    }
}
