/*
 * Binds one card's view data to a square thumbnail. Setup keeps the data and both callbacks, loads
 * the picture through ShowPicture, which a derived class can replace, and lets SetupParamaters
 * write the marks and the number. Clicks and long presses hand the kept data back, so they do
 * nothing before the first Setup. OnCreated has to run before any Setup, because it fetches the
 * marks. ShowStarsAlone hides the number and moves the stars, and nothing here moves them back, so
 * the thumbnail keeps that look.
 */
namespace Velmo;

/// <summary>The square card of all lists: picture, marks, and one number. A long press opens its detail.</summary>
public class UIPartsCardThumbnail : UIPartsThumbnail
{
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly ClickDetector clickDetector = null!;
    [Part] private readonly SceneObject rarityDisplay = null!;
    [Part] private readonly SceneObject gettingResourceRarityRoot = null!;
    [Part] private readonly SceneObject masterLv = null!;
    [Part] private readonly SceneObject paramDisplay = null!;
    [Part] private readonly CustomText paramText = null!;
    [Part] private readonly TweenBase newDisplay = null!;
    [Part] private readonly SceneObject checkDisplay = null!;
    private CardMarks marks = null!;
    private CardThumbnailViewDataBase? viewData;
    private Action<CardThumbnailViewDataBase>? onClickEvent;
    private Action<CardThumbnailViewDataBase>? onLongPressEvent;

    /// <summary>Ticked, in a list where several can be chosen.</summary>
    public bool IsCheck
    {
        // The tick lives in the view data, so whoever holds the same object sees it too. Without
        // data, only the mark on screen changes.
        get => viewData?.IsCheck ?? false;
        set
        {
            if (viewData is not null) viewData.IsCheck = value;
            checkDisplay.SetActive(value);
        }
    }

    public bool VisibleNew { get => newDisplay.SceneObject.ActiveSelf; set => newDisplay.SceneObject.SetActive(value); }

    public SceneObject NewDisplay => newDisplay.SceneObject;

    public bool Interactable
    {
        get => button.Interactable;
        set => button.Interactable = clickDetector.IsHitTarget = value;
    }

    public void Setup(
        CardThumbnailViewDataBase data, Action<CardThumbnailViewDataBase>? onClick = null, Action<CardThumbnailViewDataBase>? onLongPress = null) =>
        Setup(data, data.PictureName, onClick, onLongPress);

    /// <param name="pictureName">"normal" or "after_training".</param>
    public void Setup(
        CardThumbnailViewDataBase data, string pictureName, Action<CardThumbnailViewDataBase>? onClick, Action<CardThumbnailViewDataBase>? onLongPress)
    {
        (viewData, onClickEvent, onLongPressEvent) = (data, onClick, onLongPress);
        // Without master data the long press is off. A plain click still reaches onClick, since
        // the data were kept above.
        button.EnableLongPress = data.MasterCard is not null;
        if (data.MasterCard is null)
        {
            LogUtility.LogError("Not found Master Card. cardId{0}", data.CardId);
            ShowMissing();
            return;
        }

        ShowPicture(data, pictureName);
        SetupParamaters();
    }

    /// <summary>A card that can be won.</summary>
    public void Setup(UserResource resource)
    {
        UserResource = resource;
        Setup(new CardThumbnailViewDataBase(resource));
    }

    /// <summary>
    /// Can be called alone after the kept data change, without loading the picture again. A skill
    /// level of 3 reads SLv.3, and any type not named here falls back to the level, such as Lv.60.
    /// </summary>
    public void SetupParamaters()
    {
        if (viewData is null) return;
        marks.Show(viewData);
        paramText.Content = viewData.ParamType switch
        {
            CardThumbnailViewDataBase.DispParamType.TotalPower => $"{viewData.TotalPower:N0}",
            CardThumbnailViewDataBase.DispParamType.SkillLevel => $"SLv.{viewData.SkillLv}",
            _ => $"Lv.{viewData.Lv}",
        };
    }

    /// <summary>Shows the stars of the other state, as if the card had been trained already.</summary>
    public void SetRarityStar(bool isTraining) => marks.SetRarityStar(viewData?.MasterCard?.rarity ?? 0, isTraining);

    /// <summary>As a card that has just been drawn: its stars alone. All new ones blink together.</summary>
    public void SetGettingResourceDisplay(TweenBase newReferenceTween, bool newFlag)
    {
        newDisplay.ReferenceTween = newReferenceTween;
        VisibleNew = newFlag;
        ShowStarsAlone();
    }

    public void SetWaitingRoomResourceDisplay(CardThumbnailViewDataBase data, Action<CardThumbnailViewDataBase>? onClick)
    {
        Setup(data, "normal", onClick, null);
        ShowStarsAlone();
        // The value stays as it was, but the setter makes the tick on screen agree with the new
        // data, which Setup doesn't do.
        IsCheck = data.IsCheck;
    }

    public void OnClick()
    {
        if (viewData is not null) onClickEvent?.Invoke(viewData);
    }

    protected virtual void ShowPicture(CardThumbnailViewDataBase data, string pictureName) =>
        Load("thumbnail/chara", $"{data.MasterCard!.assetbundleName}_{pictureName}");

    protected override void OnCreated()
    {
        marks = this.GetComponent<CardMarks>()!;
        button.OnLongPressEvent += OnLongPress;
        // There are no data yet, so this only hides the mark.
        IsCheck = false;
    }

    /// <summary>
    /// The detail opens after the callback, and also when there is none, as in the waiting room.
    /// </summary>
    private void OnLongPress()
    {
        if (viewData is null) return;
        onLongPressEvent?.Invoke(viewData);
        ScreenLayerCardDetail.Open(viewData);
    }

    /// <summary>A card that nobody has made anything of yet.</summary>
    public void ShowStarsAlone()
    {
        paramDisplay.SetActive(false);
        masterLv.SetActive(false);
        rarityDisplay.SetParent(gettingResourceRarityRoot, keepWorld: false);
        var stars = (RectTransform)rarityDisplay.Transform;
        // Anchors and pivot share the middle, so a position of zero centres the stars in their new
        // parent.
        stars.AnchorMin = stars.AnchorMax = stars.Pivot = new Vector2(0.5f);
        stars.AnchoredPosition = Vector2.Zero;
    }
}
