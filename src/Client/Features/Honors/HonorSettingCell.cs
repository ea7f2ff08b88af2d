/*
 * Shows one row of the title list and answers taps on it. Setup puts a ViewData into the cell and
 * can be called again with another one. A tap on an open row raises OnClick, while a tap on a
 * locked one, or a long press, opens HonorInfoDialog. The states of lock and selection are not
 * kept in fields: IsLock and IsSelected read them from the objects shown.
 */
namespace Velmo;

/// <summary>A title in the list of all, with what it was won for or how to win it; or the choice to wear none.</summary>
public sealed class HonorSettingCell : ListViewItem
{
    [Part] private readonly SceneObject honorRoot = null!;
    [Part] private readonly SceneObject ribbon = null!;
    [Part] private readonly CustomText ribbonText = null!;
    [Part] private readonly SceneObject lockObject = null!;
    [Part] private readonly SceneObject wonObject = null!;
    [Part] private readonly SceneObject selected = null!;
    [Part] private readonly CustomText description = null!;
    private UIPartsHonorImage? image;

    public event Action<HonorSettingCell>? OnClick;

    public ViewData Data { get; private set; } = ViewData.Nothing;

    public bool IsLock => lockObject.ActiveSelf;

    public bool IsSelected { get => selected.ActiveSelf; set => selected.SetActive(value); }

    public void Setup(ViewData data)
    {
        Data = data;
        // The image of the row before has to go, or both would lie in honorRoot.
        image.OrNone()?.SceneObject.Destroy();
        // Has to come before what follows, since IsLock reads this very object. The row Nothing
        // has no UserData either, but without MasterData it does not count as locked and can be
        // chosen.
        lockObject.SetActive(data is { MasterData: not null, UserData: null });
        wonObject.SetActive(IsLock && MissionLists.HoldTitle(data.MasterData!.id));
        ribbon.SetActive(data.EquipSlot != HonorSlot.none);
        if (data.EquipSlot != HonorSlot.none) ribbonText.SetWordingText($"WORD_HONOR_EQUIPPED_{data.EquipSlot.ToString().ToUpperInvariant()}");
        if (data.MasterData is not { } honor)
        {
            image = HonorUtility.CreateHonorNothing(honorRoot, HonorSlot.main, isText: true, UIPartsHonorImage.Size.L);
            description.SetWordingText("MSG_HONOR_NOTHING");
            return;
        }

        image = HonorUtility.CreateHonorImage(honor, data.UserData?.level ?? 0, HonorSlot.main, honorRoot, UIPartsHonorImage.Size.L, emitEffect: false);
        image.IsOwned = !IsLock;
        // A locked title has no level of the player's own, so it is described by level 1.
        description.Content = (IsLock ? honor.GetLevelDescription(1) : honor.description) ?? "";
    }

    protected override void OnCreated()
    {
        CustomButton button = this.GetComponent<CustomButton>()!;
        button.EnableLongPress = true;
        // Added once for each cell. The handlers look at lock and Data when the tap comes, so they
        // fit whichever row Setup has put in last.
        button.OnClick.Add(() =>
        {
            if (IsLock) ShowInfo();
            else OnClick?.Invoke(this);
        });
        button.OnLongPressEvent += ShowInfo;
    }

    private void ShowInfo()
    {
        // The row Nothing has no title to tell of, so a long press on it does nothing.
        if (Data.MasterData is { } honor)
            HonorInfoDialog.Show(honor, Data.UserData?.level ?? 1, IsLock ? HonorInfoDialog.ViewType.UnlockInfo : HonorInfoDialog.ViewType.HonorInfo);
    }

    /// <param name="MasterData">None for the row that empties the place.</param>
    /// <param name="UserData">None when the player does not have it.</param>
    /// <param name="EquipSlot">Where it is worn now.</param>
    public sealed record ViewData(MasterHonor? MasterData, UserHonor? UserData, HonorSlot EquipSlot)
    {
        public static readonly ViewData Nothing = new(null, null, HonorSlot.none);

        /// <summary>
        /// An id takes the place of the missing time, so these keys compare only among owned rows
        /// or among missing ones; HonorList.Of sorts the two apart. The row Nothing would throw
        /// here.
        /// </summary>
        public long SortKeyObtainedAt => UserData?.obtainedAt ?? MasterData!.id;

        /// <summary>
        /// A title that the player does not have counts with its bonus at level 1.
        /// </summary>
        public long SortKeyBonus => MasterData!.GetBonus(UserData?.level ?? 1);

        /// <summary>
        /// A title that is not owned is worn nowhere, even if the profile names it. The places are
        /// tried from main on, so the first match wins.
        /// </summary>
        public static ViewData Of(MasterHonor honor, UserHonor? own, UserProfile? profile) => new(honor, own, own is null || profile is null ? HonorSlot.none
            : profile.honorId1 == honor.id ? HonorSlot.main
            : profile.honorId2 == honor.id ? HonorSlot.sub1
            : profile.honorId3 == honor.id ? HonorSlot.sub2
            : HonorSlot.none);
    }
}
