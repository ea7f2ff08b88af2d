namespace Velmo;

/// <summary>Somebody who can be chosen; not while the cell is disabled. What a screen tells of people, its own cells add.</summary>
public abstract class CharacterSelectCellBase : Component
{
    /// <summary>They come from above and below in turns, one after the other.</summary>
    private const float Outside = 256, Stagger = 0.035f;

    private const float FadeTime = 0.2f, MoveTime = 0.125f, ChosenTime = 0.2f, ChosenScale = 1.1f;

    [Part] private readonly UITextureLoader characterImageLoader = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly CanvasGroup canvasGroup = null!;
    [Part] private readonly SceneObject newObject = null!;
    [Part] private readonly CustomText nameText = null!;
    [Part] private readonly ShapeGraphic ground = null!;
    private int index;

    public MasterGameCharacter MasterCharacter { get; private set; } = null!;

    public Action<CharacterSelectCellBase>? OnClick { get; set; }

    public bool IsNew { get => newObject.ActiveSelf; set => newObject.SetActive(value); }

    /// <summary>Of the character.</summary>
    protected Graphic Picture => characterImageLoader.GetComponent<Graphic>()!;

    private RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>Above or below the row.</summary>
    private float Side => index % 2 == 0 ? -Outside : Outside;

    /// <summary>Call the base when you override it.</summary>
    /// <param name="index">The place in the row.</param>
    public virtual void Setup(MasterGameCharacter master, int index)
    {
        this.index = index;
        IsNew = false;
        SetupCharacterInfo(master);
    }

    /// <param name="unit">Whose clothes a guest of all units wears; none for their own.</param>
    public void SetupCharacterInfo(MasterGameCharacter master, UnitType unit = UnitType.none)
    {
        MasterCharacter = master;
        nameText.Content = (master.firstName ?? "").Trim();
        ground.Fill = Color.From(ColorUtility.GetCharacterColor(master.id));
        string picture = $"chr_tl_{UserDataManager.GetCharacterResourceName(master.id)}{(unit == UnitType.none || unit == master.UnitType ? "" : $"_{unit}")}";
        characterImageLoader.Load(AssetBundleNames.CHARACTER_SELECT_IMAGE_BUNDLE_NAME, picture);
    }

    public void OnClickButton() => OnClick?.Invoke(this);

    public void StartAnimation()
    {
        Vector2 place = RectTransform.AnchoredPosition;
        button.Transform.LocalScale = Vector3.One;
        canvasGroup.Alpha = 0;
        RectTransform.AnchoredPosition = place with { Y = Side };
        canvasGroup.FadeTo(1, FadeTime).With(Ease.OutCubic).After(index * Stagger);
        RectTransform.MoveAnchoredTo(place, MoveTime).With(Ease.InOutCubic).After(index * Stagger);
    }

    public void EndAnimation()
    {
        canvasGroup.Alpha = 1;
        RectTransform.MoveAnchoredTo(RectTransform.AnchoredPosition with { Y = -Side }, MoveTime).With(Ease.InOutCubic);
    }

    public void EndAnimationForSelect() => button.Transform.ScaleTo(ChosenScale, ChosenTime);

    protected override void OnCreated() => button.OnClick.Add(OnClickButton);

    protected override void OnEnabled() => button.Enabled = true;

    protected override void OnDisabled() => button.Enabled = false;
}
