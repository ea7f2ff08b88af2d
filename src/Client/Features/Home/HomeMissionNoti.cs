namespace Velmo;

/// <summary>The next of a newcomer's first steps, and what it brings. It slides in from the left edge and can be tapped while it is there.</summary>
public sealed class HomeMissionNoti : Component
{
    /// <summary>Beside the sentence.</summary>
    private const float Margins = 192;

    [Part] private readonly CustomText missionText = null!;
    [Part] private readonly SceneObject thumbnailRoot = null!;
    [Part] private readonly TweenPosition tweenPosition = null!;
    [Part] private readonly TweenAlpha tweenAlpha = null!;
    [Part] private readonly CustomButton buttonImage = null!;
    private bool isArriving;

    public BeginnerMissionCell.ViewData? Data { get; private set; }

    public CustomButton Button => buttonImage;

    public Transform ThumbnailRoot => thumbnailRoot.Transform;

    public void SetMission(BeginnerMissionCell.ViewData data)
    {
        Data = data;
        missionText.Content = data.Sentence;
        float sentence = missionText.PreferredWidth, width = sentence + Margins;
        missionText.RectTransform.Size = missionText.RectTransform.Size with { X = sentence };
        (buttonImage.RectTransform.Size, buttonImage.RectTransform.AnchoredPosition) =
            (buttonImage.RectTransform.Size with { X = width }, new Vector2(width / 2, 0)); // Buttons are held by their middle.
    }

    /// <summary>Hidden at once.</summary>
    public void SetDefaultPosition() => ShowAt(0);

    /// <summary>Shown at once.</summary>
    public void SetFinalPosition() => ShowAt(1);

    public void SetCallBack() => tweenPosition.SetCallback(OnTweenCallBack);

    public void FadeIn() => Play(TweenBase.PlayDirection.Forward);

    public void FadeOut() => Play(TweenBase.PlayDirection.Back);

    private void ShowAt(float way)
    {
        buttonImage.Interactable = way == 1;
        tweenAlpha.ToTween(way);
        tweenPosition.ToTween(way);
    }

    private void Play(TweenBase.PlayDirection direction)
    {
        buttonImage.Interactable = false;
        isArriving = direction == TweenBase.PlayDirection.Forward;
        tweenAlpha.Play(direction);
        tweenPosition.Play(direction);
    }

    private void OnTweenCallBack(TweenBase tween) => buttonImage.Interactable = isArriving;
}
