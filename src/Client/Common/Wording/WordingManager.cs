namespace Velmo;

/// <summary>
/// Every text of the interface by its wording key. The texts that came with the program are there from the start; those of the master
/// data replace them.
/// </summary>
public static class WordingManager
{
    private const string REPLACE_CODE_COMMMA = "_x_COMMA_x_";
    private const string Folder = "Wording";

    private static readonly Dictionary<string, string> dictionary = [];
    private static bool initFlag = true;

    /// <summary>Asks whoever shows texts by key to look them up again.</summary>
    public static event Action? Refreshed;

    /// <summary>Texts show their keys, for whoever writes or translates them.</summary>
    public static bool DispKeyFlag { get; private set; }

    /// <summary>Loads the texts that came with the program, once.</summary>
    public static void Init()
    {
        if (initFlag) ForceInit();
    }

    /// <summary>Goes back to the texts that came with the program.</summary>
    public static void ForceInit()
    {
        initFlag = false;
        dictionary.Clear();
        foreach (string text in GameContext.BuiltInTexts(Folder))
        {
            var reader = new StringReader(text);
            for (int number = 1; reader.ReadLine() is { } line; number++) AddLine(number, line);
        }

        if (dictionary.Count == 0) LogUtility.LogError("wordingファイルの読み込みに失敗しました");
    }

    /// <summary>Lays the texts of the master data over those that are there; the last of a key counts.</summary>
    public static void AddMasterWording()
    {
        foreach (MasterWording wording in GameContext.MasterWordings())
        {
            // A developer wants to see what stands in the files now, not what the content was once built with.
            if (wording.wordingKey is { } key && !(Sources.AreUsed && dictionary.ContainsKey(key))) dictionary[key] = wording.value ?? "";
        }
    }

    /// <summary>Reads the files again and shows what they say.</summary>
    public static void Renew()
    {
        ForceInit();
        AddMasterWording();
        Refreshed?.Invoke();
    }

    /// <summary>The text of a key, or "".</summary>
    public static string Get(string key) => dictionary.GetValueOrDefault(key, "");

    public static string[] GetKeyAll() => [.. dictionary.Keys];

    public static void SetDispKey(bool flag)
    {
        if (DispKeyFlag == flag) return;
        DispKeyFlag = flag;
        Refreshed?.Invoke();
    }

    // "MSG_HELLO,Hello_x_COMMA_x_ you\nthere": a key, a comma, a text without commas and line breaks of its own.
    private static void AddLine(int number, string line)
    {
        string[] fields = line.Split(',');
        if (fields.Length != 2)
            LogUtility.LogError("{0}行目のデータ\"{1}\"が想定のcsvと異なります", number, line);
        else if (fields[0].Length == 0)
            LogUtility.LogError("{0}行目のデータ\"{1}\"にキーが入力されていません", number, line);
        else if (!dictionary.TryAdd(fields[0], fields[1].Replace(REPLACE_CODE_COMMMA, ",").Replace("\\n", "\n")))
            LogUtility.LogError("{0}行目のデータ\"{1}\"のキーは既に存在しています", number, line);
    }
}
