namespace Velmo;

/// <summary>A stamp that somebody of the party has sent: it comes up, stays for a moment, and goes.</summary>
public sealed class MultiLiveStamp : Component
{
    private const float GrowTime = 0.15f, Stay = 2, PlateMargin = 64;

    [Part] private readonly UITextureLoader texLoader = null!;
    [Part] private readonly RectTransform stampBody = null!;
    [Part] private readonly Box nameBaseImage = null!;
    [Part] private readonly Text nameText = null!;
    private int lastStamp;

    public enum StampSize
    {
        SizeL = 0,
        SizeM = 1,
        SizeS = 2,
    }

    public Vector2 StampSizeL { get; set; } = new(296, 256);

    public Vector2 StampSizeM { get; set; } = new(220, 190);

    public Vector2 StampSizeS { get; set; } = new(178, 154);

    public StampSize Size { get; private set; }

    /// <summary>The room that it takes. The picture in it is square.</summary>
    public Vector2 Room => Size switch
    {
        StampSize.SizeL => StampSizeL,
        StampSize.SizeM => StampSizeM,
        _ => StampSizeS,
    };

    public void SetSize(StampSize size)
    {
        Size = size;
        Hide();
        stampBody.Size = new Vector2(Room.Y);
    }

    /// <summary>A stamp that this game does not know is not seen.</summary>
    public void Setup(int stampId)
    {
        Hide();
        nameBaseImage.SceneObject.SetActive(false);
        if (StampUtility.Find(stampId)?.assetbundleName is not { } name) return;
        int wanted = ++lastStamp;
        texLoader.Load(AssetBundleNames.GetStampBundleName(name), name, _ =>
        {
            if (wanted == lastStamp) Pop();
        });
    }

    /// <param name="index">Whose seat it is: it gives the name its colour.</param>
    public void Setup(int stampId, int index, string name)
    {
        Setup(stampId);
        nameBaseImage.SceneObject.SetActive(true);
        nameBaseImage.Fill = (Color)ColorUtility.GetMultiLivePlayerColor(index);
        nameText.Content = name;
        nameBaseImage.RectTransform.Size = nameBaseImage.RectTransform.Size with { X = nameText.PreferredWidth + PlateMargin };
    }

    protected override void OnCreated() => Hide();

    private void Hide()
    {
        Motion.KillAll(this);
        stampBody.SceneObject.SetActive(false);
    }

    private void Pop()
    {
        Motion.KillAll(this);
        stampBody.SceneObject.SetActive(true);
        stampBody.LocalScale = Vector3.Zero;
        stampBody.ScaleTo(1, GrowTime).With(Ease.OutBack).Named(this);
        Motion.Call(GrowTime + Stay, Hide).Named(this).On(this);
    }
}
