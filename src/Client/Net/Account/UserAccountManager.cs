using System.Globalization;

namespace Velmo;

/// <summary>Keeps the account of this device and signs it in.</summary>
public sealed partial class UserAccountManager : SingletonComponent<UserAccountManager>
{
    private const string KEY_INSTALL_ID = "VELMO_ACCOUNT_INSTALL_ID";
    private const string KEY_USER_ID = "VELMO_ACCOUNT_USER_ID";
    private const string KEY_CREDENTIAL = "VELMO_CREDENTIAL";

    private Preferences preferences = null!;
    private SecretStore secrets = null!;
    private bool loginCompleted;

    /// <summary>Somebody else plays on this device from now on.</summary>
    public event Action? OnChanged;

    public UserAccountData Data { get; private set; } = new(0, "");

    /// <summary>Made once on this device.</summary>
    public string InstallId { get; private set; } = "";

    public bool Exists => Data.UserId != 0;

    /// <summary>Whether the player has come all the way through the login.</summary>
    public bool IsLogin => Exists && loginCompleted;

    /// <summary>Whether there is an account here that cannot be opened any more.</summary>
    public bool IsUnreadable => !Exists && secrets.Exists(SecretName);

    /// <summary>Each server knows players of its own.</summary>
    private static string SecretName => SecretNameAt(EnvironmentConfig.ServerName);

    /// <summary>Reads the stored account again and signs out.</summary>
    public void Load()
    {
        loginCompleted = false;
        TakeOverFrom(SecretNameAt(EnvironmentConfig.Invitation.Address));
        string[] words = (secrets.Read(SecretName) ?? "").Split(' ', 2);
        Data = words.Length == 2 && long.TryParse(words[0], NumberStyles.None, CultureInfo.InvariantCulture, out long userId)
            ? new UserAccountData(userId, words[1])
            : new UserAccountData(0, "");
        if (!Exists && EnvironmentConfig.ServerName.Length == 0) TakeOver(words[0]);
    }

    /// <summary>Replaces the account of this device. False after a logged failure.</summary>
    public bool Create(long userId, string credential) => Safely.Run(() =>
    {
        // Id and secret lie in one file: neither is of use without the other.
        secrets.Write(SecretName, string.Create(CultureInfo.InvariantCulture, $"{userId} {credential}"));
        Data = new UserAccountData(userId, credential);
        Safely.Raise(OnChanged, static handler => handler());
    });

    /// <summary>Takes another account for this run alone. What is stored on the device stays.</summary>
    public void PlayAs(UserAccountData guest) => Data = guest;

    /// <summary>Forgets the account. The device stays the same one.</summary>
    public void Delete()
    {
        secrets.Delete(SecretName);
        Load();
    }

    /// <summary>Makes room for a new account. The files of the old one stay, under other names.</summary>
    public void SetAside()
    {
        secrets.SetAside(SecretName);
        Load();
    }

    public void Logout() => loginCompleted = false;

    public void LoginCompleted() => loginCompleted = true;

    /// <summary>Opens the game's web site, where new versions lie.</summary>
    public void OpenStore() => ScreenManager.OpenPage(EnvironmentConfig.VelmoWebDomain);

    protected override void OnInitialize()
    {
        preferences = new Preferences($"{DataFolders.PersistentData}/preferences.json");
        secrets = new SecretStore($"{DataFolders.PersistentData}/secrets");
        InstallId = preferences.GetText(KEY_INSTALL_ID);
        if (InstallId.Length == 0)
        {
            InstallId = Guid.NewGuid().ToString();
            preferences.Set(KEY_INSTALL_ID, InstallId);
            preferences.Flush();
        }

        Load();
    }

    private static string SecretNameAt(string server) => server.Length == 0 ? KEY_CREDENTIAL : $"{KEY_CREDENTIAL}-{Uri.EscapeDataString(server)}";

    /// <summary>Earlier versions knew a friend's server by its address.</summary>
    private void TakeOverFrom(string oldName)
    {
        if (secrets.Exists(SecretName) || secrets.Read(oldName) is not { } account) return;
        if (Safely.Run(() => secrets.Write(SecretName, account))) secrets.Delete(oldName);
    }

    /// <summary>Earlier versions kept the id among the preferences, and the oldest ones the credential too.</summary>
    private void TakeOver(string credential)
    {
        if (credential.Length == 0) credential = preferences.GetText(KEY_CREDENTIAL);
        if (credential.Length == 0 || !long.TryParse(preferences.GetText(KEY_USER_ID), out long userId) || !Create(userId, credential)) return;
        preferences.Remove(KEY_CREDENTIAL);
        preferences.Remove(KEY_USER_ID);
        preferences.Flush();
    }
}
