namespace Velmo;

/// <summary>The name of a place, on a sign that comes in like that of a station when the train stops.</summary>
public sealed class ScenarioPlaceInfo : Component
{
    private const float Beyond = 60;

    [Part] private readonly CustomText placeNameText = null!;
    [Part] private readonly TweenPosition tweenPosition = null!;
    [Part] private readonly HorizontalLayout sign = null!;
    private bool reserveClose;
    private Status status;

    private enum Status
    {
        None = 0,
        FadeIn = 1,
        Active = 2,
        FadeOut = 3,
    }

    /// <summary>It is there, or on its way.</summary>
    public bool IsActive { get; private set; }

    public void Initialize() => Reset();

    public void Reset()
    {
        tweenPosition.Stop();
        (reserveClose, status, IsActive) = (false, Status.None, false);
        PlaceAway();
        tweenPosition.ToTween(1);
        tweenPosition.SceneObject.SetActive(false);
    }

    public void FadeIn(string placeName, Action? onFinished)
    {
        SetPlaceName(placeName);
        tweenPosition.SceneObject.SetActive(true);
        PlaceAway();
        (status, IsActive) = (Status.FadeIn, true);
        tweenPosition.SetCallback(_ =>
        {
            status = Status.Active;
            onFinished?.Invoke();
            if (!reserveClose) return;
            reserveClose = false;
            FadeOut(null);
        });
        tweenPosition.Play(TweenBase.PlayDirection.Back);
    }

    /// <summary>Asked while it comes, it goes as soon as it is there.</summary>
    public void FadeOut(Action? onFinished)
    {
        if (status == Status.FadeIn) reserveClose = true;
        if (status != Status.Active) return;
        (status, IsActive) = (Status.FadeOut, false);
        tweenPosition.SetCallback(_ =>
        {
            Reset();
            onFinished?.Invoke();
        });
        tweenPosition.Play(TweenBase.PlayDirection.Forward);
    }

    public void SetPlaceName(string text) => placeNameText.Content = text;

    /// <summary>It does not stand in its corner while the story loads.</summary>
    protected override void OnFirstFrame()
    {
        if (!IsActive) Reset();
    }

    /// <summary>A long name needs a longer way.</summary>
    private void PlaceAway() => tweenPosition.To = tweenPosition.From with { X = -sign.PreferredWidth - Beyond };
}
