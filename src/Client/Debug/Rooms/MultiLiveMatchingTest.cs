/*
 * Holds the state and the lifetime of the party test. `OnCreated` builds one row for each possible
 * player, `Begin` fetches the controllers, hooks up the callbacks and may join at once, and
 * `OnUpdate` rewrites the room's facts in each frame. The party itself is redrawn only when a
 * callback calls `ShowParty`.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>A party without its screens: each step is a button, and whatever the room tells is written down.</summary>
[Scene("A party step by step, by buttons: joins=true looks for others at once. Two windows need a --data each and one ./play server")]
public sealed partial class MultiLiveMatchingTest : RoomTestScene
{
    /// <summary>
    /// Filled in `OnCreated` before the first `ShowParty`, which uses each entry without a null
    /// check.
    /// </summary>
    private readonly RoomTestRow[] users = new RoomTestRow[MultiLiveMultiplayConst.MAX_PLAYER];

    [Part] private readonly Text roomInfoText = null!;
    [Part] private readonly SceneObject rows = null!;
    [Part] private readonly CustomSlider progressSlider = null!;
    [Part] private readonly CustomToggle privateToggle = null!;
    [Part] private readonly Text numberText = null!;
    [Part] private readonly PencilField numberField = null!;
    private MultiLiveMatchingController matching = null!;
    private MultiLiveInGameController inGame = null!;
    private int generatedPrivateNumber;
    private string selectDifficulty = "easy";
    private bool isReady;

    public bool Joins { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < users.Length; i++) users[i] = Templates.Create<RoomTestRow>(rows);
        ShowParty(new MultiLivePartyInfo());
    }

    protected override void Begin()
    {
        (matching, inGame) = (MultiLiveMatchingController.Instance, MultiLiveInGameController.Instance);
        // Comes before joining, so that no answer to the join can arrive while nobody listens.
        Listen();
        if (Joins) OnClickJoin();
    }

    protected override void OnUpdate()
    {
        // Frames already run while the sign-in is under way, before `Begin` has set the
        // controller.
        if (matching is null) return;
        MultiLiveRoomInfo room = matching.GetRoomInfo();
        roomInfoText.Content =
            $"Step:{room.CurrentStep}\nPlayerStatus:{matching.GetPlayerStatus(Manager.MyPlayer.UserId)}\nMember:{room.MemberCount}\nMusicId:{room.MusicId}\n";
    }

    protected override void OnDisabled()
    {
        // Asks whether the singletons still exist, because they may be gone before the scene.
        // `matching` is null if the scene closes before `Begin`.
        if (MultiplayManager.ExistsInstance && MultiLiveMatchingController.ExistsInstance) matching?.Destroy();
    }

    private void ShowParty(MultiLivePartyInfo party)
    {
        for (int i = 0; i < users.Length; i++)
        {
            // Expects `Members` to hold an entry for each row, with empty places as members
            // without a user id.
            MultiLivePartyMember member = party.Members![i];
            users[i].SceneObject.SetActive(!string.IsNullOrEmpty(member.UserId));
            // Colours go by place, so the first row gets `ColorOf(1)`. The ready mark stays off in
            // this scene; readiness is only written as text.
            users[i].Show(member.UserName ?? "", MultiplayUtility.GetRoomPlayerByUserId(member.UserId) is { IsMasterClient: true }, false, RoomTestRow.ColorOf(i + 1));
        }
    }
}
