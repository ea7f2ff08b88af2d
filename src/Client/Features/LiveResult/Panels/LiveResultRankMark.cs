namespace Velmo;

/// <summary>A rank on the score gauge. It lights up when the score gets there.</summary>
public sealed class LiveResultRankMark : Component
{
    [Part] private readonly SceneObject reached = null!;

    public RectTransform RectTransform => (RectTransform)Transform;

    public bool IsReached
    {
        get => reached.ActiveSelf;
        set
        {
            if (value == IsReached) return;
            reached.SetActive(value);
            if (value) Transform.PunchScale(new Vector3(0.3f, 0.3f, 0), 0.3f, vibrations: 1);
        }
    }
}
