using Velmo.Multiplay;

namespace Velmo;

/// <summary>Names those of a party who are still loading. It goes when the song begins.</summary>
public sealed class MultiLiveWaitingDialog : Common1ButtonDialog
{
    /// <summary>How much darker colours are on white, where they are to be read.</summary>
    private const float Ink = 0.35f;

    private static readonly Color Dark = Color.Parse("#444466");

    [Part] private readonly Text[] memberName = [];

    /// <summary>Whoever is in the room and has not said that they are ready.</summary>
    public Predicate<MultiLivePartyMember> IsAwaited { get; set; } = static member =>
        MultiplayUtility.GetRoomPlayerByUserId(member.UserId) is { } player && StatusOf(player) < MultiLivePlayerProperty.Status.InGameLiveReady;

    protected override void OnUpdate()
    {
        MultiLivePartyMember[] party = UserDataManager.Instance.MultiLiveBootData?.MultiLivePartyInfo.Members ?? [];
        int shown = 0;
        foreach (MultiLivePartyMember member in party)
            if (shown < memberName.Length && IsAwaited(member)) Show(memberName[shown++], member);
        for (int i = shown; i < memberName.Length; i++) memberName[i].SceneObject.SetActive(false);
    }

    private static MultiLivePlayerProperty.Status StatusOf(RoomPlayer player) =>
        MultiplayUtility.GetPlayerCustomProperties<MultiLivePlayerProperty.Status>(player, MultiLivePlayerProperty.STATUS);

    private static void Show(Text text, in MultiLivePartyMember member)
    {
        text.SceneObject.SetActive(true);
        text.Content = PartyLooks.NameOf(member);
        text.Color = Color.Lerp((Color)ColorUtility.GetMultiLivePlayerSkillColor(member.Index), Dark, Ink);
    }
}
