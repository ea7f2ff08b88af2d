namespace Velmo.UI;

/// <summary>The rank of a character, which pulses when there is something to get for it.</summary>
public sealed class UIPartsCharacterRankBadge : Component
{
    private const int DigitSize = 52;

    [Part] private readonly UIPartsRankNumber number = null!;
    [Part] private readonly TweenScale? animTween = null;

    public void Setup(int characterRank) => number.Setup(characterRank, DigitSize, RankUpColorType.NAVY);

    public void Play() => animTween?.Play(TweenBase.PlayDirection.Forward);

    public void Stop()
    {
        if (animTween is null) return;
        animTween.Stop();
        animTween.TweenTarget.LocalScale = animTween.From;
    }
}
