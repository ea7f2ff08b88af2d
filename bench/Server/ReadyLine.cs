using System.Globalization;
using System.Net.Sockets;
using System.Text;
using Kt;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>A bare line to the server, which costs next to nothing itself: calls are written before they are sent, and answers read when all are there.</summary>
internal sealed class ReadyLine(string address, TestPlayer player) : IDisposable
{
    private const int Ok = 200;

    private readonly TcpClient line = new(new Uri(address).Host, new Uri(address).Port) { NoDelay = true };
    private readonly AESCrypt crypt = ServerFolder.Messages.CreateCrypt();
    private readonly byte[] answer = new byte[128 * 1024];
    private int body, end;

    public byte[] Write<TRequest, TResponse>(Endpoint<TRequest, TResponse> endpoint, TRequest? request, params object[] values)
        where TResponse : class
    {
        byte[] record = endpoint.SendsRecord ? crypt.Encrypt(BinarySerializer.Serialize(request))! : [];
        return
        [
            .. Encoding.ASCII.GetBytes(string.Create(CultureInfo.InvariantCulture, $"""
                {endpoint.Method} /api/{endpoint.PathFor(values)} HTTP/1.1
                Host: {new Uri(address).Authority}
                X-Session-Token: {player.Token}
                Content-Length: {record.Length}


                """).ReplaceLineEndings("\r\n")),
            .. record,
        ];
    }

    public void Send(byte[] call) => line.Client.Send(call);

    public void Receive()
    {
        (body, end) = (0, 0);
        int length = 0;
        while (body == 0 || end < body + length)
        {
            end += line.Client.Receive(answer, end, answer.Length - end, SocketFlags.None);
            if (body > 0 || answer.AsSpan(0, end).IndexOf("\r\n\r\n"u8) is not (>= 0 and int head)) continue;
            body = head + 4;
            string[] lines = Encoding.ASCII.GetString(answer, 0, head).Split("\r\n");
            if (!lines[0].Contains($" {Ok} ", StringComparison.Ordinal)) throw new InvalidOperationException(lines[0]);
            length = int.Parse(lines.First(static it => it.StartsWith("Content-Length: ", StringComparison.OrdinalIgnoreCase))[16..], CultureInfo.InvariantCulture);
        }
    }

    public T Read<T>() => BinarySerializer.Deserialize<T>(crypt.DecryptBytes(answer[body..end]))!;

    public void Dispose() => line.Dispose();
}
