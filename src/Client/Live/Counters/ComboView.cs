/*
 * Draws the combo with one sprite per digit, in two sets: the number and its glow. Setup collects
 * the renderers, Excute lays out the digits of a new number and sets time to 0, and OnUpdate
 * derives size and glow from that time. NumberSprites must hold its ten pictures before the first
 * Excute.
 */
namespace Velmo;

/// <summary>How many notes were hit in a row. Each new number jumps up and leaves a glow.</summary>
public sealed class ComboView : Component
{
    private const float DigitWidth = 0.95f, PopSeconds = 0.1f, PopFrom = 0.6f, GlowGrowth = 0.4f, GlowAlpha = 0.5f;

    [Part] private readonly Transform numberRoot = null!, effectNumberRoot = null!;

    private readonly List<SpriteRenderer> numberSpriteRenderer = [], effectNumberSpriteRenderer = [];
    private float time;
    private int currentCombo;

    /// <summary>From 0 to 9.</summary>
    public Sprite[] NumberSprites { get; set; } = [];

    public void Setup()
    {
        numberSpriteRenderer.Clear();
        effectNumberSpriteRenderer.Clear();
        // The order found here is the order of the digits: the first renderer shows the ones.
        numberRoot.SceneObject.GetComponentsInChildren(numberSpriteRenderer, includeInactive: true);
        effectNumberRoot.SceneObject.GetComponentsInChildren(effectNumberSpriteRenderer, includeInactive: true);
        Clear();
    }

    public void Clear()
    {
        Transform.SetShown(false);
        numberRoot.SetShown(false);
        effectNumberRoot.SetShown(false);
        currentCombo = 0;
    }

    public void Excute(int combo)
    {
        // The same number again must not restart the jump.
        if (combo == currentCombo) return;
        (time, currentCombo) = (0, combo);
        Transform.SetShown(combo >= 1);

        // Counts the digits: 1000 leaves 100, 10 and 1, which makes 4. A single digit skips the
        // loop and stays at 1.
        int count = 1;
        for (int rest = combo / 10; rest > 0; rest /= 10) count++;
        // The loop uses combo up, which is why currentCombo was stored before. Slots beyond the
        // last digit are hidden.
        for (int i = 0; i < numberSpriteRenderer.Count; i++, combo /= 10)
        {
            // The ones stand first, at the right: 1000 at 1.425, 0.475, -0.475 and -1.425.
            var place = new Vector3((count - 1) * DigitWidth / 2 - i * DigitWidth, 0, 0);
            Show(numberSpriteRenderer[i], i < count, place, combo % 10);
            if (i < effectNumberSpriteRenderer.Count) Show(effectNumberSpriteRenderer[i], i < count, place, combo % 10);
        }
    }

    protected override void OnUpdate()
    {
        if (currentCombo < 1) return;
        // The glow begins when the jump ends. At 0.05 s the number is at 0.8 of its size; at 0.15
        // s the glow is at 1.2 with an alpha of 0.25.
        float pop = Math.Clamp(time / PopSeconds, 0, 1), glow = Math.Clamp((time - PopSeconds) / PopSeconds, 0, 1);
        bool isGlowing = time >= PopSeconds;
        numberRoot.LocalScale = new Vector3(float.Lerp(PopFrom, 1, pop));
        effectNumberRoot.LocalScale = isGlowing ? new Vector3(1 + GlowGrowth * glow) : Vector3.Zero;
        Color color = Color.White.WithAlpha(isGlowing ? (1 - glow) * GlowAlpha : 0);
        foreach (SpriteRenderer digit in effectNumberSpriteRenderer) digit.Color = color;
        // Added after drawing, so the first frame shows the number at PopFrom.
        time += Time.DeltaTime;
    }

    private void Show(SpriteRenderer slot, bool isShown, Vector3 place, int digit)
    {
        slot.Transform.SetShown(isShown);
        slot.Transform.LocalPosition = place;
        slot.Sprite = NumberSprites[digit];
    }
}
