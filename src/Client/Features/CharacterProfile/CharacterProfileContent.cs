/*
 * Fills a double page with one character's texts, pictures, colours and moving figure. The screen
 * calls Initialize before the first Setup, calls Setup again for each further character, waits for
 * IsReady before it turns a page, and calls UnloadAssets when it is left. Setup keeps the profile
 * for the story button and sets nextMotion back to 0, which lets OnUpdate start the figure's
 * motions once the viewer shows it. From then on the end of one motion starts the next.
 */
namespace Velmo;

/// <summary>Two pages about one character: the person at home on the left, all that one should know on the right.</summary>
public sealed partial class CharacterProfileContent : Component
{
    /// <summary>
    /// The prefixes for a person and a name are completed with the character's id, so id 5 gives
    /// "chr_trim_5" and "chr_v_lb_5"; the one for the background takes the unit's name.
    /// </summary>
    private const string CHARACTER_TRIM_BASE = "chr_trim_";
    private const string CHARACTER_LABEL_BASE = "chr_v_lb_";
    private const string CHARACTER_BG_BASE = "bg_";

    private static readonly Vector2 CHARACTER_IMAGE_POSITION = new(-616, 0), VSINGER_IMAGE_POSITION = new(-352, 0);

    /// <summary>The name stands where the person leaves room.</summary>
    private const float NameLeft = -735, NameRight = -115;

    /// <summary>The small figure of a virtual singer has the room of all that is not known about them.</summary>
    private const float VsingerFigureScale = 2;

    /// <summary>What the small figure plays, over and over.</summary>
    private static readonly string[] Motions = ["n_general_wave_01_f", "n_general_wait_01_f", "n_general_joy_01_f", "n_general_wait_01_f"];

    [Part] private readonly BookletPage leftPage = null!;
    [Part] private readonly BookletPage rightPage = null!;
    [Part] private readonly UITextureLoader bgLoader = null!;
    [Part] private readonly UITextureLoader characterLoader = null!;
    [Part] private readonly UITextureLoader nameLoader = null!;
    [Part] private readonly CustomText cv = null!;
    [Part] private readonly CustomText school = null!;
    [Part] private readonly CustomText schoolYear = null!;
    [Part] private readonly CustomText hobby = null!;
    [Part] private readonly CustomText specialSkill = null!;
    [Part] private readonly CustomText favoriteFood = null!;
    [Part] private readonly CustomText hatedFood = null!;
    [Part] private readonly CustomText weak = null!;
    [Part] private readonly CustomText birthday = null!;
    [Part] private readonly CustomText height = null!;
    [Part] private readonly CustomText introduction = null!;
    [Part] private readonly SceneObject characterOnlyContentRoot = null!;
    [Part] private readonly Graphic profileStoryBase = null!;
    [Part] private readonly SceneObject figure = null!;
    [Part] private readonly Graphic ground = null!;
    [Part] private readonly UIPartsSkeletonCharacterViewer spineViewer = null!;

    /// <summary>
    /// Null until the first Setup; until then a click on the story button does nothing.
    /// </summary>
    private MasterCharacterProfile? masterCharacterProfile;
    /// <summary>
    /// 0 means that the figure still waits for its first motion; above 0 it counts the motions
    /// begun since Setup.
    /// </summary>
    private int nextMotion;

    public BookletPage LeftPage => leftPage;

    public BookletPage RightPage => rightPage;

    /// <summary>No picture is on its way any more.</summary>
    public bool IsReady => Array.TrueForAll(
        [bgLoader, characterLoader, nameLoader], static loader => loader.LoadStatus != AssetManager.BundleElementLoadStatus.ResourceLoading);

    public void Initialize() => spineViewer.Initialize();

    public void Setup(MasterCharacterProfile profile)
    {
        masterCharacterProfile = profile;
        MasterGameCharacter? person = MasterDataManager.Instance.GetMasterGameCharacter(profile.characterId);
        // Without a record of the character this is false, so the page is laid out as for anybody
        // who is no virtual singer.
        bool isVsinger = person?.UnitType == UnitType.vokari;
        (introduction.Content, birthday.Content, height.Content) = (profile.introduction ?? "", profile.birthday ?? "", profile.height ?? "");
        // Set both ways, because the same content shows one character after another and the one
        // before may have been of the other kind.
        characterOnlyContentRoot.SetActive(!isVsinger);
        if (!isVsinger) ShowPersonalData(profile);
        ((RectTransform)characterLoader.Transform).AnchoredPosition = isVsinger ? VSINGER_IMAGE_POSITION : CHARACTER_IMAGE_POSITION;
        ((RectTransform)nameLoader.Transform).AnchoredPosition = new Vector2(isVsinger ? NameLeft : NameRight, 0);
        // The three loads are only begun here. IsReady stays false while one of them is still
        // loading, and the screen holds the page back until then.
        bgLoader.Load(AssetBundleNames.GetUnitBackgroundAssetBundleName(), CHARACTER_BG_BASE + person?.unit);
        characterLoader.Load(AssetBundleNames.GetCharacterTrimAssetBundlelName(), $"{CHARACTER_TRIM_BASE}{profile.characterId}");
        nameLoader.Load(AssetBundleNames.GetCharacterLabelVerticalAssetBundlelName(), $"{CHARACTER_LABEL_BASE}{profile.characterId}");
        profileStoryBase.Color = Color.From(ColorUtility.GetCharacterColor(profile.characterId));
        // Takes the colour that was just given to profileStoryBase, so it has to come after that
        // line.
        ground.Color = profileStoryBase.Color.WithAlpha(0.3f);
        figure.Transform.LocalScale = new Vector3(isVsinger ? VsingerFigureScale : 1);
        spineViewer.Setup(profile.characterId);
        // Lets OnUpdate begin again with the first motion for the new figure.
        nextMotion = 0;
    }

    /// <summary>
    /// Releases what Setup had loaded; the screen calls it for both of its contents, also for the
    /// one that is hidden.
    /// </summary>
    public void UnloadAssets()
    {
        foreach (UITextureLoader loader in (ReadOnlySpan<UITextureLoader>)[bgLoader, characterLoader, nameLoader]) loader.Unload();
        spineViewer.Destroy();
    }

    protected override void OnUpdate()
    {
        // Asked on each update because the figure appears some time after Setup. PlayNextMotion
        // raises the counter to 1, so this starts the chain just once for each Setup.
        if (nextMotion == 0 && spineViewer.CurrentStatus == ViewerStatus.Show) PlayNextMotion();
    }

    private void PlayNextMotion()
    {
        // Counters 0, 1, 2, 3 give wave, wait, joy, wait; 4 % 4 is 0 and gives the wave again.
        string motion = Motions[nextMotion % Motions.Length];
        // Raised before the motion is changed, so that a callback finds the next number already in
        // place.
        nextMotion++;
        spineViewer.ChangeMotion(motion, false, _ => PlayNextMotion());
    }

    private void ShowPersonalData(MasterCharacterProfile profile)
    {
        // A missing value becomes an empty text; otherwise the words of the character shown before
        // would stay.
        foreach ((CustomText text, string? content) in (ReadOnlySpan<(CustomText, string?)>)
        [
            (cv, profile.characterVoice), (school, profile.school), (schoolYear, profile.schoolYear), (hobby, profile.hobby),
            (specialSkill, profile.specialSkill), (favoriteFood, profile.favoriteFood), (hatedFood, profile.hatedFood), (weak, profile.weak),
        ])
            text.Content = content ?? "";
    }
}
