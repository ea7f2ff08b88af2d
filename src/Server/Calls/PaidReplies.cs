using System.Text;

namespace Velmo.Server;

/// <summary>
/// The last reply of each player to a call that costs something. Who sends the same call with the same session token again has never got it,
/// gets it now, and pays nothing more.
/// </summary>
internal static class PaidReplies
{
    public static byte[] Answer(ApiCall call, byte[] body, Func<byte[]> answer)
    {
        byte[] mark = Secret.Hash(call.Token, [.. Encoding.UTF8.GetBytes(call.Address), .. body]);
        byte[]? reply = call.Database.Read(
            row => row.GetFieldValue<byte[]>(0),
            "SELECT reply FROM paid WHERE player = $player AND mark = $mark",
            ("$player", call.Player.Id),
            ("$mark", mark)).FirstOrDefault();
        if (reply is null)
        {
            reply = answer();
            call.Database.Run(
                "REPLACE INTO paid VALUES ($player, $mark, $reply)", ("$player", call.Player.Id), ("$mark", mark), ("$reply", reply));
        }

        call.RenewToken();
        return reply;
    }
}
