/*
 * Keeps one player's label on the lobby screen. Setup binds a player and a camera; from then on
 * OnLateUpdate hands the avatar's position to the inherited Follow and places the busy mark and
 * the body rectangle relative to the label's own anchor. SetupBusy and UpdatePlayerNameText can be
 * called again when a status or a name changes. Covers judges whether this name hides another one,
 * and FadeName moves the opacity by one frame's step, so a full fade needs a call in every frame.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>Somebody's name below their feet, and a mark above their head while they are at a stall.</summary>
public sealed class VirtualLiveLobbyPlayerHUD : VirtualLiveLobbyHUD
{
    private const float NameHeight = -0.17f, BodyHeight = 1.2f, MarkHeight = 1.3f, Margin = 8, LineHeight = 30, FadesInASecond = 5;

    private static readonly Color own = Color.Parse("#ffbb00"), others = Color.White;

    [Part] private readonly CanvasGroup nameGroup = null!;
    [Part] private readonly CustomText nameText = null!;
    [Part] private readonly RectTransform body = null!;
    [Part] private readonly RectTransform busyRoot = null!;
    [Part] private readonly CustomImage busySprite = null!;
    private IVirtualLivePlayer? player;
    private LobbyStatus lobbyStatus;

    public void Setup(IVirtualLivePlayer player, VirtualLiveLobbyCamera camera)
    {
        if (player.RoomPlayer is null)
        {
            Destroy();
            return;
        }

        Setup(camera);
        this.player = player;
        nameText.Color = player.IsMine ? own : others;
        body.SceneObject.SetActive(!player.IsMine);
        UpdatePlayerNameText();
        SetupBusy(MultiplayUtility.GetPlayerCustomProperties<LobbyStatus>(player.RoomPlayer, LOBBY_STATUS));
    }

    public void SetupBusy(LobbyStatus status)
    {
        // Only a change does any work. The field starts at the enum's default value, so a first
        // call with that value leaves busyRoot as it is.
        if (status == lobbyStatus) return;
        lobbyStatus = status;
        busyRoot.SceneObject.SetActive(status is LobbyStatus.Ranking or LobbyStatus.Shop);
        if (status == LobbyStatus.Ranking) busySprite.SpriteName = "icon_busy_ranking";
        if (status == LobbyStatus.Shop) busySprite.SpriteName = "icon_busy_shoping";
    }

    public void UpdatePlayerNameText()
    {
        nameText.Content = VisitorText.NameOf(player!.RoomPlayer);
        // Measured after Content is set, because the width follows the text. Covers relies on this
        // size.
        nameText.RectTransform.Size = nameText.RectTransform.Size with { X = nameText.PreferredWidth + Margin };
    }

    /// <summary>Names that lie on each other cannot be read: of two the nearer one stays, and one's own always.</summary>
    public bool Covers(VirtualLiveLobbyPlayerHUD other)
    {
        // A smaller Depth is nearer. At equal depths neither of two strangers covers the other,
        // and a name faded out to 0 covers nobody.
        if (nameGroup.Alpha == 0 || other.player!.IsMine || (!player!.IsMine && Depth >= other.Depth)) return false;
        Vector2 apart = Vector2.Abs(RectTransform.AnchoredPosition - other.RectTransform.AnchoredPosition);
        // Names 100 and 140 wide collide when their centres are less than 120 apart sideways and
        // less than 30 in height.
        return apart.Y < LineHeight && apart.X < (nameText.RectTransform.Size.X + other.nameText.RectTransform.Size.X) / 2;
    }

    /// <summary>
    /// At 5 a second, a frame of 0.02 s moves the opacity by 0.1, and a whole fade takes 0.2 s.
    /// </summary>
    public void FadeName(bool isShown) =>
        nameGroup.Alpha = Math.Clamp(nameGroup.Alpha + (FadesInASecond * Time.DeltaTime * (isShown ? 1 : -1)), 0, 1);

    public new void Destroy() => SceneObject.Destroy();

    protected override void OnLateUpdate()
    {
        if (player?.RoomPlayer is null || !player.Transform.SceneObject.IsAlive())
        {
            Destroy();
            return;
        }

        Vector3 feet = player.Transform.Position;
        Follow(feet with { Y = feet.Y + NameHeight });
        if (busyRoot.SceneObject.ActiveSelf) busyRoot.AnchoredPosition = PlaceAt(MarkHeight);
        if (!body.SceneObject.ActiveSelf || Depth <= 0) return;
        Vector2 ground = PlaceAt(0), head = PlaceAt(BodyHeight);
        body.AnchoredPosition = (ground + head) / 2;
        // The height is the distance on screen from ground to head, and the width half of it: 120
        // high gives 60 wide.
        body.Size = new Vector2(0.5f, 1) * (head.Y - ground.Y);

        Vector2 PlaceAt(float height) => LobbyToUIPosition(feet with { Y = feet.Y + height }).AsVector2() - RectTransform.AnchoredPosition;
    }
}
