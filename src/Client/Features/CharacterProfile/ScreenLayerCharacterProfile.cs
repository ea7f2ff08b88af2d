using System.Collections;

namespace Velmo;

/// <summary>A booklet about all characters. It opens at the one whose id is the boot argument, and begins anew after the last page.</summary>
public sealed class ScreenLayerCharacterProfile : ScreenLayer
{
    private const float TurnTime = 0.2f, LeastFlick = 32;

    /// <summary>The one in front is shown, the other takes the next character.</summary>
    [Part] private readonly CharacterProfileContent[] contents = null!;
    private MasterCharacterProfile[] profileList = [];
    private int characterId;
    private int currentProfileIndex;
    private bool isAnimation;

    private static ScreenManager Manager => ScreenManager.Instance;

    private MasterCharacterProfile CurrentProfile => profileList[currentProfileIndex];

    public void NextProfile() => ShiftProfile(1);

    public void PrevProfile() => ShiftProfile(-1);

    /// <summary>A page is pulled to the side where it goes.</summary>
    public void OnFlick(PointerGestureData gestureData)
    {
        if (Math.Abs(gestureData.FlickVector.X) > LeastFlick) ShiftProfile(gestureData.FlickVector.X < 0 ? 1 : -1);
    }

    protected override void OnBoot()
    {
        if (Manager.BootArgObject is int and not 0 and var id) characterId = id;
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        isAnimation = false;
        profileList = [.. MasterDataManager.Instance.GetMasterCharacterProfileList()!];
        currentProfileIndex = Math.Max(0, Array.FindIndex(profileList, profile => profile.characterId == characterId));
        foreach (CharacterProfileContent content in contents)
        {
            content.Initialize();
            Open(content);
        }

        contents[1].SceneObject.SetActive(false);
        contents[0].SceneObject.SetActive(true);
        contents[0].SceneObject.SetAsLastSibling();
        contents[0].Setup(CurrentProfile);
        UpdateStoryButtons();
    }

    protected override void OnExited()
    {
        foreach (CharacterProfileContent content in contents) content.UnloadAssets();
    }

    private void UpdateStoryButtons()
    {
        foreach (CharacterProfileContent content in contents) content.UpdateStoryButtonState(!isAnimation);
    }

    private static void Open(CharacterProfileContent content) => content.LeftPage.Turned = content.RightPage.Turned = 0;

    private void ShiftProfile(int shift)
    {
        if (isAnimation) return;
        isAnimation = true;
        currentProfileIndex = MathUtility.Wrap(currentProfileIndex + shift, 0, profileList.Length);
        characterId = CurrentProfile.characterId;
        StartRoutine(TurnPage(isForward: shift > 0));
        SetCharacterSelectTab();
    }

    /// <summary>One page rises up to the middle and shows what lies below it; its back, already of the next character, comes down on the other side.</summary>
    private IEnumerator TurnPage(bool isForward)
    {
        CharacterProfileContent front = contents.MaxBy(static content => content.SceneObject.SiblingIndex)!, back = contents.First(content => content != front);
        back.SceneObject.SetActive(true);
        back.Setup(CurrentProfile);
        UpdateStoryButtons();
        yield return null;
        while (!back.IsReady) yield return null;

        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_UI_SWIPE);
        (BookletPage rising, BookletPage falling) = isForward ? (front.RightPage, back.LeftPage) : (front.LeftPage, back.RightPage);
        falling.Turned = 1;
        new MotionSequence()
            .Append(rising.TurnTo(1, TurnTime).With(Ease.InSine))
            .AppendCall(back.SceneObject.SetAsLastSibling)
            .Append(falling.TurnTo(0, TurnTime).With(Ease.OutSine))
            .On(this)
            .OnEnd(() =>
            {
                front.SceneObject.SetActive(false);
                Open(front);
                isAnimation = false;
                UpdateStoryButtons();
            });
    }

    /// <summary>The way back leads to the unit of whom one has seen last.</summary>
    private void SetCharacterSelectTab()
    {
        if (MasterDataManager.Instance.GetMasterGameCharacter(characterId) is { } person)
            Manager.GetLayerComponent<ScreenLayerCharacterProfileCharacterSelect>(MenuScreenType.CharacterProfileCharacterSelect)?.SetTabUnitType(person.UnitType);
    }
}
