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

    public UserAccountData Data { get; private set; } = new(0, "");

    /// <summary>Made once on this device.</summary>
    public string InstallId { get; private set; } = "";

    public bool Exists => Data.UserId != 0;

    /// <summary>Whether the player has come all the way through the login.</summary>
    public bool IsLogin => Exists && loginCompleted;

    /// <summary>Reads the stored account again and signs out.</summary>
    public void Load()
    {
        loginCompleted = false;
        long.TryParse(preferences.GetText(KEY_USER_ID), NumberStyles.Integer, CultureInfo.InvariantCulture, out long userId);

        // Earlier versions kept it among the preferences, where it stays readable until the account is saved again.
        Data = new UserAccountData(userId, secrets.Read(KEY_CREDENTIAL) ?? preferences.GetText(KEY_CREDENTIAL));
    }

    /// <summary>Takes another account over. False after a logged failure.</summary>
    public bool Create(long userId, string credential) => Safely.Run(() =>
    {
        Data = new UserAccountData(userId, credential);
        Save();
    });

    /// <summary>Takes another account for this run alone. What is stored on the device stays.</summary>
    public void PlayAs(UserAccountData guest) => Data = guest;

    /// <summary>Forgets the account. The device stays the same one.</summary>
    public void Delete()
    {
        secrets.Delete(KEY_CREDENTIAL);
        preferences.Remove(KEY_CREDENTIAL);
        preferences.Remove(KEY_USER_ID);
        preferences.Flush();
        Load();
    }

    public void Logout() => loginCompleted = false;

    public void LoginCompleted() => loginCompleted = true;

    /// <summary>Opens the game's web site, where new versions lie.</summary>
    public void OpenStore() => Browser.Open(EnvironmentConfig.VelmoWebDomain);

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

    private void Save()
    {
        // The secret first: an id without one could never sign in.
        if (Data.Credential.Length > 0)
        {
            secrets.Write(KEY_CREDENTIAL, Data.Credential);
            preferences.Remove(KEY_CREDENTIAL);
        }

        if (Exists) preferences.Set(KEY_USER_ID, Data.UserId.ToString(CultureInfo.InvariantCulture));
        preferences.Flush();
    }
}
