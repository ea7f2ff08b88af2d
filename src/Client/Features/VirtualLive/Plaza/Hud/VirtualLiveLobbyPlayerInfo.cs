/*
 * Shows a panel about one player above their avatar. Open stores the player, fills the panel from
 * the custom properties of their room player and lets it grow; OnLateUpdate keeps it over the
 * avatar and closes it when the avatar is gone. Close only hides the object and leaves the player
 * stored, so Open needs ActiveSelf as well as the user id to tell a repeated tap from a new
 * opening. The buttons act on the stored player.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>What one can know of somebody on the square: their card, their titles, and the way to their profile.</summary>
public sealed class VirtualLiveLobbyPlayerInfo : VirtualLiveLobbyHUD
{
    private const float AboveFeet = 1.45f, OpenTime = 0.2f, RoomNumber = 76;

    [Part] private readonly RectTransform panel = null!;
    [Part] private readonly CustomText playerNameText = null!;
    [Part] private readonly UIPartsCardThumbnail faceThumbnail = null!;
    [Part] private readonly SceneObject totalPower = null!;
    [Part] private readonly CustomText totalPowerText = null!;
    [Part] private readonly HonorPlace honorMain = null!, honorSub1 = null!, honorSub2 = null!;
    [Part] private readonly CustomButton muteButton = null!;
    private IVirtualLivePlayer? player;

    protected override float HalfWidth => panel.Size.X / 2;

    /// <summary>The number of a private room stays in sight.</summary>
    protected override float Height => panel.Size.Y + (VirtualLiveMultiplayBase.Instance.OrNone() is { IsPurePrivateRoomMember: true } ? RoomNumber : 0);

    public void Open(IVirtualLivePlayer player, VirtualLiveLobbyCamera camera)
    {
        // Somebody without a room player has no properties to show. A second tap on the same
        // player leaves the open panel alone, so that it does not grow from zero again.
        if (player.RoomPlayer is not { } owner || (SceneObject.ActiveSelf && this.player?.UserId == player.UserId)) return;
        this.player = player;
        Setup(camera);
        SceneObject.SetActive(true);
        Safely.Run(() => Show(owner));
        // Set anew at each opening, because the one panel serves everybody and OnClickMute may
        // have disabled the button for the last player.
        muteButton.Enabled = !player.IsMine;
        panel.LocalScale = Vector3.Zero;
        // OutBack overshoots full size a little before it settles.
        panel.ScaleTo(1, OpenTime).With(Ease.OutBack);
    }

    public void Close()
    {
        // Stops the growing that Open may have begun, so that it does not run on in a hidden
        // panel.
        Motion.KillAll(panel);
        SceneObject.SetActive(false);
    }

    public void OnClickPlayerDetail()
    {
        // Ids are kept as text, but the profile gets a number. Parsing null fails too, so without
        // a player the click does nothing.
        if (!long.TryParse(player?.UserId, out long userId)) return;
        Close();
        // The argument has to lie ready before the screen is pushed.
        ScreenManager.Instance.BootArgObject = userId;
        ScreenManager.Instance.PushUIScreen(MenuScreenType.OtherProfile);
    }

    /// <summary>For this visit nothing that they say or send is seen.</summary>
    public void OnClickMute()
    {
        VirtualLivePlayerManager.Instance?.Mute(player!.UserId);
        muteButton.Enabled = false;
    }

    protected override void OnLateUpdate()
    {
        if (player is null || !player.Transform.SceneObject.IsAlive()) Close();
        else Follow(player.Transform.Position + new Vector3(0, AboveFeet, 0));
    }

    private void Show(RoomPlayer owner)
    {
        playerNameText.Content = VisitorText.NameOf(owner);
        int power = Read<int>(TOTAL_POWER_INCLUDE_BUFF);
        totalPower.SetActive(power > 0); // People of the town come for the music.
        totalPowerText.Content = $"{power:N0}";
        // Missing lists become empty, and ElementAtOrDefault gives 0 beyond the end: ids [7] show
        // 7 in the first sub place and 0 in the second.
        int[] subs = Read<int[]>(SUB_HONOR_IDS) ?? [], levels = Read<int[]>(SUB_HONOR_LVS) ?? [];
        Show(honorMain, HonorSlot.main, Read<int>(MAIN_HONOR_ID), Read<int>(MAIN_HONOR_LV));
        Show(honorSub1, HonorSlot.sub1, subs.ElementAtOrDefault(0), levels.ElementAtOrDefault(0));
        Show(honorSub2, HonorSlot.sub2, subs.ElementAtOrDefault(1), levels.ElementAtOrDefault(1));
        int cardId = Read<int>(CARD_ID);
        // Without master data for the card the thumbnail is hidden and the method ends, so
        // whatever must show for everybody belongs above this line.
        faceThumbnail.SceneObject.SetActive(MasterDataManager.Instance.GetMasterCard(cardId) is not null);
        if (!faceThumbnail.SceneObject.ActiveSelf) return;
        faceThumbnail.Setup(new CardThumbnailViewDataBase(new UserCard
        {
            cardId = cardId, level = Read<int>(CARD_LEVEL), masterRank = Read<int>(CARD_MASTER_RANK), defaultImage = Read<string>(DEFAULT_IMAGE),
            specialTrainingStatus = Read<bool>(IS_TRAINING) ? UserCard.SPECIAL_TRAINING_DONE : UserCard.SPECIAL_TRAINING_DO_NOTHING,
        }));
        faceThumbnail.Interactable = false;

        // For a value type T? is plain T here, so Read<int> gives an int, and only the lists above
        // need a fallback.
        T? Read<T>(string key) => MultiplayUtility.GetPlayerCustomProperties<T>(owner, key);
    }

    private static void Show(HonorPlace place, HonorSlot slot, int id, int level) => place.Show(MasterDataManager.Instance.GetMasterHonor(id), level, slot);
}
