using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Velmo.Shared;

namespace Velmo.Server;

/// <summary>
/// Lets players of other machines in, over an encrypted line alone. The server makes its certificate once and keeps it; friends know it by its
/// fingerprint, and prove by a word that somebody has invited them.
/// </summary>
public sealed class Door
{
    private const string FileName = "door.pfx";
    private const int YearsAhead = 20;

    private Door(string host, X509Certificate2 certificate)
    {
        (Host, Certificate) = (host, certificate);
        using ECDsa key = certificate.GetECDsaPrivateKey()!;
        Word = InvitationWords.From(key.ExportPkcs8PrivateKey());
    }

    public string Host { get; }

    public X509Certificate2 Certificate { get; }

    public string Word { get; }

    /// <param name="folder">Keeps the certificate.</param>
    /// <param name="host">Under which other machines find this one; none looks for it.</param>
    public static Door Open(string folder, string? host = null)
    {
        string file = Path.Join(Directory.CreateDirectory(folder).FullName, FileName);
        if (!File.Exists(file))
        {
            SafeFile.Write(file, Make());
            if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }

        return new Door(host ?? FindHost(), X509CertificateLoader.LoadPkcs12FromFile(file, null, X509KeyStorageFlags.Exportable));
    }

    /// <summary>The one line that friends need behind --connect.</summary>
    public string InvitationTo(int port) => $"https://{Host}:{port}/#{Certificate.GetCertHashString(HashAlgorithmName.SHA256).ToLowerInvariant()}.{Word}";

    private static byte[] Make()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Velmo", key, HashAlgorithmName.SHA256);
        using X509Certificate2 made = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(YearsAhead));
        return made.Export(X509ContentType.Pfx);
    }

    /// <summary>Of this machine in the network that leads on.</summary>
    private static string FindHost()
    {
        IEnumerable<(bool LeadsOn, IPAddress Address)> own =
            from network in NetworkInterface.GetAllNetworkInterfaces()
            where network.OperationalStatus == OperationalStatus.Up && network.NetworkInterfaceType != NetworkInterfaceType.Loopback
            let ways = network.GetIPProperties()
            from address in ways.UnicastAddresses
            where address.Address.AddressFamily == AddressFamily.InterNetwork
            select (ways.GatewayAddresses.Count > 0, address.Address);
        return own.OrderByDescending(found => found.LeadsOn).Select(found => found.Address).FirstOrDefault(IPAddress.Loopback).ToString();
    }
}
