namespace Velmo;

/// <summary>Shows one card of a draw.</summary>
public sealed class GachaDisplayState(UserGachaSpinObtainPrize obtainPrize) : IGachaState
{
    private readonly MasterCard masterCard = MasterDataManager.Instance.GetMasterCard(obtainPrize.card!.resourceId)!;
    private SceneObject? effect;
    private TimelineDirector? director;

    /// <summary>Nobody skips a card of rarity 4, or the first of its kind.</summary>
    public bool IsEnableSkip => masterCard.RarityType != CardRarityType.Rare4 && !(masterCard.RarityType == CardRarityType.Rare3 && obtainPrize.newFlg);

    public void Init(ScreenLayerGachaAnimation controller)
    {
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
    }

    public void Execute(ScreenLayerGachaAnimation controller)
    {
        if (!director!.IsPlaying) controller.NextState();
    }

    public void Click(ScreenLayerGachaAnimation controller)
    {
    }

    public void Exit(ScreenLayerGachaAnimation controller) => effect?.SetActive(false);
}
