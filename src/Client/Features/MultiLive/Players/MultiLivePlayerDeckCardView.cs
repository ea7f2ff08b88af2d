namespace Velmo;

/// <summary>The card that leads a player's deck, cut to the room that a screen has for it. The eyes are always seen.</summary>
public sealed class MultiLivePlayerDeckCardView : Component
{
    /// <summary>Of the picture that all sizes are cut from.</summary>
    private const float PictureRatio = 672f / 480, EyesFromTop = 0.4f;

    /// <summary>Where the eyes are to be, if the picture is high enough.</summary>
    private const float WantedEyes = 0.46f;

    [Part] private readonly CardCutOut cardImage = null!;
    [Part] private readonly SceneObject existObj = null!;
    [Part] private readonly SceneObject emptyObj = null!;
    [Part] private readonly SceneObject parameters = null!;
    [Part] private readonly CustomText lvText = null!;

    public enum Size
    {
        SuperSmall = 0,
        Small = 1,
        Large = 2,
        LargeWide = 3,
    }

    /// <summary>A tall window has room for more of the picture.</summary>
    public float ExtraHeight { get; set; }

    /// <summary>Rarity, attribute, master rank and level.</summary>
    public bool VisibleParameter { set => parameters.SetActive(value); }

    public void Setup(CardDeckCutOutViewDataBase viewData, Size size)
    {
        Cut(RoomOf(size) + new Vector2(0, ExtraHeight));
        existObj.SetActive(viewData.ExistsCard());
        emptyObj.SetActive(!viewData.ExistsCard());
        if (viewData.MasterCard is null) return;
        cardImage.Show(viewData, "deck");
        this.GetComponent<CardMarks>()!.Show(viewData);
        lvText.Content = $"Lv.{viewData.Lv}";
    }

    private static Vector2 RoomOf(Size size) => size switch
    {
        Size.SuperSmall => new Vector2(426, 246),
        Size.Small => new Vector2(340, 314),
        Size.Large => new Vector2(340, 484),
        _ => new Vector2(400, 484),
    };

    private void Cut(Vector2 room)
    {
        ((RectTransform)Transform).Size = room;
        var picture = (RectTransform)cardImage.Transform;
        float width = MathF.Max(room.X, room.Y / PictureRatio), height = width * PictureRatio;
        picture.Size = new Vector2(width, height);
        picture.AnchoredPosition = new Vector2(0, Math.Clamp(height * EyesFromTop - room.Y * WantedEyes, 0, height - room.Y) - height / 2);
    }
}
