/*
 * Shows the three titles of the player's profile and opens the screen that changes one. Setup runs
 * whenever the component is enabled and reads the profile anew, so a changed title appears then.
 * The tapped slot travels to ScreenLayerHonorSetting through BootArgObject.
 */
namespace Velmo;

/// <summary>The titles that the player wears. A tap chooses another one, a long press tells more.</summary>
public sealed class HonorSettingEntrance : Component
{
    [Part] private readonly HonorPlace mainHonorRoot = null!;
    [Part] private readonly HonorPlace sub1HonorRoot = null!;
    [Part] private readonly HonorPlace sub2HonorRoot = null!;

    /// <summary>Raised before the screen changes.</summary>
    public event Action<HonorSlot>? OnClickHonor;

    private static UserDataManager User => UserDataManager.Instance;

    public void Setup()
    {
        Setup(mainHonorRoot, HonorSlot.main, User.Profile?.honorId1);
        Setup(sub1HonorRoot, HonorSlot.sub1, User.Profile?.honorId2);
        Setup(sub2HonorRoot, HonorSlot.sub2, User.Profile?.honorId3);
    }

    protected override void OnEnabled() => Safely.Run(Setup);

    protected override void OnCreated()
    {
        // Added once, but Honor and Level are read when the press comes. Honor is not null then,
        // because Setup allows the long press only on a place with a title.
        foreach (HonorPlace place in (ReadOnlySpan<HonorPlace>)[mainHonorRoot, sub1HonorRoot, sub2HonorRoot])
            place.Button.OnLongPressEvent += () => HonorInfoDialog.Show(place.Honor!, place.Level, HonorInfoDialog.ViewType.HonorInfo);
    }

    private void Setup(HonorPlace place, HonorSlot slot, int? honorId)
    {
        // An empty place asks for id 0, which must find no title for the place to be shown as
        // empty.
        place.Show(MasterDataManager.Instance.GetMasterHonor(honorId ?? 0), User.GetHonor(honorId ?? 0)?.level ?? 0, slot);
        place.Button.EnableLongPress = place.Honor is not null;
        // Setup runs many times. Added instead of replaced, the handlers would pile up, and one
        // tap would push the screen more than once.
        place.Button.OnClick.Replace(() => Open(slot));
    }

    private void Open(HonorSlot slot)
    {
        OnClickHonor?.Invoke(slot);
        // Has to be set before the push, since the next screen takes its slot from here in OnBoot.
        ScreenManager.Instance.BootArgObject = slot;
        ScreenManager.Instance.PushUIScreen(MenuScreenType.HonorSetting);
    }
}
