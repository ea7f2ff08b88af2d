using System.Collections;

namespace Velmo;

/// <summary>What the notes circle round: a place where nobody stands yet, and then the sign of whoever was plucked out.</summary>
public sealed class TutorialUnitQuestionCenter : Component
{
    private const float FinalScale = 1.6f, FinalTime = 0.5f, BlurTime = 2;

    [Part] private readonly CustomRawImage image = null!;
    [Part] private readonly Ellipse lineImage = null!;
    private TutorialFilterStudio studio = null!;

    public void Initialize(TutorialFilterStudio studio)
    {
        this.studio = studio;
        image.Transform.LocalScale = Vector3.Zero;
        lineImage.Transform.LocalScale = Vector3.Zero;
        Load("icon_tutorial_centerDefault");
    }

    public void StartAnimation(Action? onFinished)
    {
        image.Transform.ScaleTo(1, 1).With(Ease.OutBack).OnFinish(onFinished);
        lineImage.Transform.ScaleTo(1, 1).With(Ease.OutCubic);
    }

    /// <summary>Whoever is none of the five changes nothing.</summary>
    public void ChangeUnit(UnitType unitType)
    {
        int number = TutorialUnits.NumberOf(unitType);
        if (number > 0) Load($"icon_tutorial_center{number}");
    }

    /// <summary>The sign comes forward, and everything behind it loses its outlines.</summary>
    public IEnumerator FinalAnimation(Action onFinished)
    {
        Transform.MoveTo(Vector3.Zero, FinalTime).With(Ease.InOutQuad);
        Transform.ScaleTo(FinalScale, FinalTime).With(Ease.InOutQuad);
        yield return Wait.Seconds(2);
        studio.StudioCamera.AttachBlur(2, 1, 3);
        Motion.To(static () => 1f, spread => studio.StudioCamera.AttachBlur(2, spread, 3), 2.5f, BlurTime).On(this);
        SoundManager.Instance.PlaySEOneShot("SE_TUTORIAL_CHOICE_END");
        image.Transform.ScaleTo(FinalScale, 1).With(Ease.InCubic);
        image.FadeTo(0, 0.5f).After(0.5f);
        lineImage.FadeTo(0, 0.5f);
        yield return Wait.Seconds(1);
        onFinished();
    }

    private void Load(string picture) => image.GetComponent<UITextureLoader>()!.Load(AssetBundleNames.TUTORIAL_UNIT_SELECT_BUNDLE_NAME, picture);
}
