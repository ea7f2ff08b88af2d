namespace Velmo;

/// <summary>Finds a dialog's template by its class, which bears the same name.</summary>
internal static class Dialogs
{
    public static DialogType TypeOf<T>() where T : DialogBase => Named<T>.Type;

    private static class Named<T>
    {
        public static readonly DialogType Type = Enum.Parse<DialogType>(typeof(T).Name);
    }
}
