namespace Velmo;

/// <summary>Shows one card of a draw.</summary>
/// <param name="next">Whoever comes after it is made ready while this one is seen.</param>
public sealed class GachaDisplayState(UserGachaSpinObtainPrize obtainPrize, GachaDisplayState? next = null) : IGachaState
{
    /// <summary>The last seconds of each show: there the picture is complete.</summary>
    private const float WaitTime = 2.0f;

    private readonly MasterCard masterCard = MasterDataManager.Instance.GetMasterCard(obtainPrize.card!.resourceId)!;
    private SceneObject? effect;
    private TimelineDirector? director;
    private CardPictures? pictures;
    private CardVoice? voice;
    private double picturesAt;
    private bool isDressed;

    /// <summary>Nobody skips a card of rarity 4, or the first of its kind.</summary>
    public bool IsEnableSkip => masterCard.RarityType != CardRarityType.Rare4 && !(masterCard.RarityType == CardRarityType.Rare3 && obtainPrize.newFlg);

    private bool IsReady => pictures is { IsReady: true } && voice is null or { IsReady: true };

    /// <summary>Fetches and decodes what it shows and says, and what those after it do.</summary>
    /// <param name="more">How many of them: one card may be over before the next has its pictures.</param>
    public void Prepare(int more = 1)
    {
        pictures ??= CardReveal.Load(masterCard);
        if (masterCard.RarityType is CardRarityType.Rare3 or CardRarityType.Rare4) voice ??= new CardVoice(masterCard.assetbundleName!);
        if (more > 0) next?.Prepare(more - 1);
    }

    public void Init(ScreenLayerGachaAnimation controller)
    {
        Prepare(more: 0);
        effect = controller.Effects[masterCard.RarityType switch
        {
            CardRarityType.Rare4 => ScreenLayerGachaAnimation.EffectType.CardR4,
            CardRarityType.Rare3 => ScreenLayerGachaAnimation.EffectType.CardR3,
            _ => ScreenLayerGachaAnimation.EffectType.CardR2,
        }];
        effect.SetActive(true);
        director = effect.GetComponentInChildren<TimelineDirector>()!;
        director.End = TimelineEnd.Stop;
        director.Play();
        picturesAt = CardReveal.PicturesAt(effect, director);
        if (IsReady) Dress();
    }

    /// <summary>On a slow line the note shines until the pictures are there.</summary>
    public void Execute(ScreenLayerGachaAnimation controller)
    {
        if (!isDressed && IsReady) Dress();
        if (!isDressed)
        {
            if (director!.Time >= picturesAt) director.Pause();
        }
        else if (!director!.IsPlaying)
        {
            controller.NextState();
        }
        else
        {
            voice?.SpeakAt(director);
        }
    }

    /// <summary>The first tap leads to the whole picture, the second on.</summary>
    public void Click(ScreenLayerGachaAnimation controller)
    {
        if (director is null || !isDressed) return;
        double complete = director.Duration - WaitTime;
        if (director.Time >= complete)
        {
            controller.NextState();
            return;
        }

        voice?.Stop();
        director.Time = complete;
        director.Evaluate();
    }

    public void Exit(ScreenLayerGachaAnimation controller)
    {
        if (effect is null && next is { IsEnableSkip: false }) next.Prepare();
        effect?.SetActive(false);
        voice?.Release();
        pictures?.Release();
    }

    private void Dress()
    {
        isDressed = true;
        CardReveal.Dress(effect!, masterCard, obtainPrize.newFlg, pictures!);
        director!.Play();
        next?.Prepare();
    }
}
