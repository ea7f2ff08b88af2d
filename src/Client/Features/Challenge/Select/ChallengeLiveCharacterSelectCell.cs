namespace Velmo;

/// <summary>A character with the stage that they have reached. Who is not open yet is dim, with a lock.</summary>
public sealed class ChallengeLiveCharacterSelectCell : CharacterSelectCellBase
{
    private const float BrightenTime = 0.3f, UnlockTime = 0.35f, FlyingScale = 2.2f;

    private static readonly Color Dim = Color.Parse("#9C9CC4");

    [Part] private readonly ChallengeLiveStageGauge stageGauge = null!;
    [Part] private readonly CanvasGroup lockObj = null!;
    [Part] private readonly Graphic lockIcon = null!;
    [Part] private readonly TweenAlpha lockTween = null!;

    public bool IsLock
    {
        get => lockObj.SceneObject.ActiveSelf;
        private set
        {
            lockObj.SceneObject.SetActive(value);
            Picture.Color = value ? Dim : Color.White;
        }
    }

    /// <summary>Either of two conditions opens a character.</summary>
    public static bool IsReleased(int characterId) =>
        MasterDataManager.Instance.GetMasterChallengeLiveCharacter(characterId) is { } row
        && (UserDataManager.Instance.GetReleaseCondition(row.releaseConditionId) ?? UserDataManager.Instance.GetReleaseCondition(row.orReleaseConditionId)) is not null;

    public override void Setup(MasterGameCharacter master, int index)
    {
        base.Setup(master, index);
        stageGauge.Setup(master.id);
        IsLock = !IsReleased(master.id);
    }

    /// <param name="blinking">Set when the player may open this one: all such locks blink with it.</param>
    public void SetLockIcon(TweenAlpha? blinking)
    {
        lockTween.SceneObject.SetActive(blinking is not null);
        lockTween.ReferenceTween = blinking;
        if (blinking is not null) lockTween.Play(TweenBase.PlayDirection.Forward);
    }

    /// <summary>Lets the colours come back, then the lock fly off.</summary>
    public void PlayUnlock(Action onFinished)
    {
        ScreenManager.Instance.DisableTapScreen(this);
        SetLockIcon(null);
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_CHALLENGE_UNLOCK);
        new MotionSequence()
            .Append(Motion.To(() => Picture.Color, color => Picture.Color = color, Color.White, BrightenTime))
            .Append(lockObj.FadeTo(0, UnlockTime))
            .Join(lockIcon.Transform.ScaleTo(FlyingScale, UnlockTime).With(Ease.OutCubic))
            .On(this)
            .OnEnd(() =>
            {
                IsLock = false;
                ScreenManager.Instance.EnableTapScreen(this);
                onFinished();
            });
    }
}
