/*
 * Shows one unit picture at a time on two images: a turn puts the old picture on the back one and
 * the new picture on the front one, then runs Weight from 0 to 1 to sweep the front in. Setup must
 * run first, since it gives the front image the material that Weight writes to. Next, Prev and
 * OnFlick all go through Turn, which ignores calls while a sweep runs. UpdateProgressGauge also
 * looks again for a picture that was missing.
 */
namespace Velmo.UI;

/// <summary>The singers' units, one picture after another, in the time of a long download. A swipe or the arrows turn them.</summary>
public sealed class CharacterIntroduction : Component
{
    private const string PicturePath = "Loading/longLoading_bg";
    private const float WipeDuration = 0.5f, LeastFlick = 32;

    private static readonly ValueName WeightName = new("_Weight");

    private readonly Texture?[] sprites = new Texture?[UnitTabs.ByNumber.Length];
    [Part] private readonly RawImage frontSprite = null!;
    [Part] private readonly RawImage backSprite = null!;
    [Part] private readonly SceneObject placeholder = null!;
    [Part] private readonly CustomText logo = null!;
    [Part] private readonly UIPartsGauge progressGauge = null!;
    [Part] private readonly CustomText progressText = null!;
    private bool isAnimationRunning;

    public int CurrentIndex { get; private set; }

    private float Weight
    {
        get;
        set
        {
            field = value;
            frontSprite.Material!.Values.Set(WeightName, value);
            frontSprite.MarkChanged();
        }
    }

    public void Setup()
    {
        foreach (UnitType unit in UnitTabs.ByNumber) Resources.LoadAsync<Texture>(PathOf(unit)); // They are there when their turn comes.
        // The first picture is shown in this very call, so it cannot wait for the asynchronous
        // load.
        FindPicture(0);
        frontSprite.Material ??= new Material(Shader.Find("Velmo/Sweep"));
        isAnimationRunning = false;
        CurrentIndex = 0;
        Show(frontSprite, 0);
        Show(backSprite, 0);
        Weight = 1;
    }

    /// <summary>Lets go of the pictures.</summary>
    public void Unload()
    {
        frontSprite.Texture = backSprite.Texture = null;
        Array.Clear(sprites);
    }

    public void UpdateProgressGauge(float currentVal, float maxVal)
    {
        progressGauge.Setup(currentVal, maxVal);
        // The text takes currentVal as a share of 1: 0.256 reads 25.60%.
        progressText.Content = $"{currentVal * 100:F2}%";

        // It may have been drawn only now.
        if (sprites[CurrentIndex] is null && FindPicture(CurrentIndex)) Show(frontSprite, CurrentIndex);
    }

    /// <summary>Sweeps the next picture in; nothing while one is on its way.</summary>
    public void Next() => Turn(1);

    public void Prev() => Turn(-1);

    public void OnFlick(PointerGestureData gestureData)
    {
        float way = gestureData.FlickVector.X;
        // A sideways way of exactly 32 is still no swipe. Beyond that, positive X turns to the
        // next picture and negative X to the previous one.
        if (Math.Abs(way) <= LeastFlick) return;
        SoundManager.Instance.PlaySEOneShot("SE_UI_SWIPE");
        Turn(way > 0 ? 1 : -1);
    }

    /// <summary>
    /// Stores the result even when it is null, which marks the picture as one to look for again.
    /// </summary>
    private bool FindPicture(int index) => (sprites[index] = Resources.Load<Texture>(PathOf(UnitTabs.ByNumber[index]))) is not null;

    private static string PathOf(UnitType unit) => $"{PicturePath}_{unit}";

    private void Turn(int by)
    {
        if (isAnimationRunning) return;
        isAnimationRunning = true;
        SoundManager.Instance.PlaySEOneShot("SE_UI_SCROLL");
        // Must come before CurrentIndex moves, so that the back image keeps the old picture during
        // the sweep.
        Show(backSprite, CurrentIndex);
        // Wraps at both ends: with four pictures, 3 + 1 gives 0 and 0 - 1 gives 3.
        CurrentIndex = MathUtility.Wrap(CurrentIndex + by, 0, UnitTabs.ByNumber.Length);
        if (sprites[CurrentIndex] is null) FindPicture(CurrentIndex);
        Show(frontSprite, CurrentIndex);
        Weight = 0;
        Motion.To(() => Weight, value => Weight = value, 1, WipeDuration).On(SceneObject).OnFinish(() => isAnimationRunning = false);
    }

    /// <summary>A unit without a picture bathes the town in its colour.</summary>
    private void Show(RawImage image, int index)
    {
        image.Texture = sprites[index];
        image.Color = sprites[index] is null ? ((Color)ColorUtility.UNIT_SHADOW_COLORS[UnitTabs.ByNumber[index]]).WithAlpha(0.35f) : Color.White;
        // Placeholder and logo go by CurrentIndex, not by index, so in a turn they change with the
        // front image and not with the back one.
        placeholder.SetActive(sprites[CurrentIndex] is null);
        logo.SetWordingText("WORD_UNIT_" + UnitTabs.ByNumber[CurrentIndex].ToString().ToUpperInvariant());
    }
}
