/*
 * Tests and masks text against the forbidden words of the master data. CheckNGWords and
 * ChangeNGWords both read the list anew through Words and compare ordinally, so upper and lower
 * case differ.
 */
namespace Velmo;

/// <summary>Knows the words that nobody may use in a name or a message.</summary>
public static class NGWordChecker
{
    private const string Cover = "***";

    private static IEnumerable<string> Words
    {
        get
        {
            // A missing list is logged and then counts as empty, so nothing is refused or covered.
            // Empty words must be dropped: any text contains the empty string, and Replace throws
            // on it.
            Dictionary<int, string?>? words = MasterDataManager.Instance.GetNGWords();
            if (words is null) LogUtility.LogError("NGワードがNULLです");
            return words?.Values.OfType<string>().Where(static word => word.Length > 0) ?? [];
        }
    }

    public static bool CheckNGWords(string text) => Words.Any(word => text.Contains(word, StringComparison.Ordinal));

    /// <summary>The text with such words covered.</summary>
    public static string ChangeNGWords(string text) =>
        Words.Aggregate(text, static (result, word) => result.Replace(word, Cover, StringComparison.Ordinal));

    public static void ShowNGWordDialog(Action? onOK) => ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_ERROR", "MSG_NG_WORD", "WORD_OK", onOK, DialogSize.Small,
        DisplayLayerType.Layer_ScreenEffect);
}
