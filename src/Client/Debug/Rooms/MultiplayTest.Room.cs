/*
 * Reacts to the session's events and keeps the sheet in step with the room. Nearly every change
 * ends in `ShowPlayers`, which redraws all rows from the current room, or empties them for null.
 * With `Joins` set, a connection leads to a random join, and a failed one to a new room. A timeout
 * starts `Rejoin`, which `OnJoinedRoom` stops; the two share `rejoinRoutine`.
 */
using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

public sealed partial class MultiplayTest
{
    private void OnConnected(MultiplayCallbackInfo info)
    {
        Write($"UserId:{Manager.MyPlayer.UserId}");
        Write($"NickName:{Manager.MyPlayer.NickName}");
        if (Joins) OnClickJoinRoom();
    }

    private void OnJoinRandomFailed(MultiplayCallbackInfo info)
    {
        if (Joins) OnClickCreateRoom();
        else Write("There is no room");
    }

    private void OnJoinedRoom(MultiplayCallbackInfo info)
    {
        StopRoutine(rejoinRoutine);
        // Emptied so that `OnDisconnected` can start a new routine after the next cut.
        rejoinRoutine = null;
        Write($"In room {Manager.CurrentRoom!.Name}");
        if (Manager.IsMasterClient) Manager.CurrentRoom.PlayerTtl = 0;
        (float x, float z) = MathF.SinCos(Manager.MyPlayer.ActorNumber);
        // The actor number serves as an angle in radians on a circle of `FromMiddle` metres. Actor
        // 1 gets sine 0.84 and cosine 0.54, so it begins near (1.68, 0, 1.08).
        walker = Manager.Instantiate(nameof(Stroller), new Vector3(x, 0, z) * FromMiddle, Quaternion.Identity).SceneObject.GetComponent<Stroller>();
        ShowPlayers(Manager.CurrentRoom);
    }

    private void OnLeftRoom(MultiplayCallbackInfo info)
    {
        Write("Out of the room");
        ShowPlayers(null);
    }

    private void OnPlayerEntered(MultiplayCallbackInfo info)
    {
        Write($"{info.TargetPlayer!.NickName} enters");
        ShowPlayers(Manager.CurrentRoom);
    }

    private void OnPlayerLeft(MultiplayCallbackInfo info)
    {
        Write($"{info.TargetPlayer!.NickName} leaves");
        ShowPlayers(Manager.CurrentRoom);
    }

    private void OnMasterSwitched(MultiplayCallbackInfo info)
    {
        Write($"{info.TargetPlayer!.NickName} is the master");
        ShowPlayers(Manager.CurrentRoom);
    }

    private void OnPlayersChanged(MultiplayCallbackInfo info)
    {
        Write($"{info.TargetPlayer!.NickName}: {string.Join(", ", info.ChangeProps!.Select(static change => $"{change.Key} {change.Value}"))}");
        ShowPlayers(Manager.CurrentRoom);
    }

    private void OnDisconnected(MultiplayCallbackInfo info)
    {
        var cause = (DisconnectCause)info.ErrorInfo.DisconnectCause;
        Write($"The line has ended: {cause}");
        ShowPlayers(null);
        // Only timeouts are worth a retry; a line closed for another cause stays closed. `??=`
        // keeps a second timeout from starting a second routine beside the first.
        if (cause is DisconnectCause.ServerTimeout or DisconnectCause.ClientTimeout) rejoinRoutine ??= StartRoutine(Rejoin());
    }

    private IEnumerator Rejoin()
    {
        yield return Wait.Seconds(BeforeRejoin);
        // The first try comes about 1.5 seconds after the cut and the ninth about 9.5. Being in a
        // room ends the loop early.
        for (int tried = 1; tried <= RejoinTries && !Manager.InRoom; tried++)
        {
            yield return Wait.Seconds(BetweenRejoins);
            Write($"Try rejoin {tried}");
            Manager.RejoinRoom();
        }

        rejoinRoutine = null;
    }

    private void OnRecvHello(CallInfo info, int stampId)
    {
        Write($"OnRecvStamp sender:{info.Sender.NickName} stampId:{stampId}");
        SceneObject hello = helloObjects[helloIndex];
        // The hello objects are used in a ring: with five of them, the sixth hello takes the first
        // one again, even if it is still showing.
        helloIndex = (helloIndex + 1) % helloObjects.Length;
        // There may be more players than rows; a sender beyond the last row says hello from the
        // last.
        RoomTestRow row = users[Math.Min(MultiplayUtility.GetPlayerListIndex(info.Sender.UserId), users.Length - 1)];
        // A reused object may still be moving. Its old sequence would otherwise shrink and hide
        // the new hello halfway.
        Motion.KillAll(hello.Transform);
        hello.SetActive(true);
        hello.SetAsLastSibling();
        hello.Transform.Position = row.Transform.Position;
        // Shifted after the row's position is taken over, so that several hellos from one sender
        // don't cover each other exactly.
        hello.Transform.LocalPosition += new Vector3(RandomNumbers.General.Range(-200, 32), 0, 0);
        hello.Transform.LocalScale = Vector3.Zero;
        new MotionSequence().Append(hello.Transform.ScaleTo(1, 0.25f)).AppendInterval(1).Append(hello.Transform.ScaleTo(0, 0.25f))
            .AppendCall(() => hello.SetActive(false)).On(hello);
    }

    private void ShowPlayers(Room? room)
    {
        for (int i = 0; i < users.Length; i++)
        {
            // `is var player` fits any value and only gives it a name. Taken rows are coloured by
            // actor number, which stays with the player when the order changes; empty ones by
            // place.
            if (room is not null && i < room.PlayerCount && room.Players[i] is var player) users[i].Show(player.NickName, player.IsMasterClient, IsReady(player), RoomTestRow.ColorOf(player.ActorNumber));
            else users[i].Show("", false, false, RoomTestRow.ColorOf(i + 1));
        }
    }

    private string Describe() => string.Join('\n', (string[])
    [
        $"{Manager.UsersOnline} at the service",
        $"{Manager.RoundTrip} ms there and back",
        $"{heardEachSecond / 1024f:0.0} KB a second",
        Manager.CurrentTypeLobby?.Name ?? "",
        Manager.CurrentRoom is { } room ? string.Join(", ", room.Properties.Select(property => $"{property.Key} {property.Value}")) : "",
    ]);
}
