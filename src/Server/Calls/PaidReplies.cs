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
        (byte[]? lastMark, byte[]? reply) = call.Ledger.Read<(byte[]?, byte[]?)>(
            row => (row.GetFieldValue<byte[]>(0), row.IsDBNull(1) ? null : row.GetFieldValue<byte[]>(1)),
            "SELECT mark, iif(mark = $mark, reply, NULL) FROM paid WHERE player = $player",
            ("$player", call.Player.Id),
            ("$mark", mark)).FirstOrDefault();
        if (reply is null)
        {
            // Who has missed the last one and asks for something else now has not heard what it changed.
            if (lastMark is not null && call.Token != PlayerAccounts.Renew(call.Token, lastMark)) call.Player.TellAll();
            reply = answer();
            call.Ledger.Run(
                "REPLACE INTO paid VALUES ($player, $mark, $reply)", ("$player", call.Player.Id), ("$mark", mark), ("$reply", reply));
        }

        call.RenewToken(mark);
        return reply;
    }
}
