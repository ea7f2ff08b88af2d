namespace Velmo;

/// <summary>Tells players why they cannot bear a name.</summary>
public static class UserNameChecker
{
    /// <summary>In letters of 16 bits, as the server counts.</summary>
    private const int LongestName = 10;

    /// <summary>Whether the name can be used. If not, a dialog says why; closed, it calls back.</summary>
    public static bool Check(string name, Action? afterRefusal = null)
    {
        if (name.Length > LongestName)
        {
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
                "WORD_ERROR", "MSG_ERROR_NAME_INPUT_MAX", "WORD_OK", afterRefusal, DialogSize.Small, DisplayLayerType.Layer_Overlay);
            return false;
        }

        if (name.Length == 0 || !NGWordChecker.CheckNGWords(name)) return true;
        NGWordChecker.ShowNGWordDialog(afterRefusal);
        return false;
    }
}
