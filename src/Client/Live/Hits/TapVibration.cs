using Kt.NativePlugin;

namespace Velmo;

/// <summary>What a hit feels like. Golden notes, which look and sound the most, are felt the least.</summary>
internal static class TapVibration
{
    public static void Excute(INote note)
    {
        bool isCritical = note.Type == NoteType.Critical;
        switch (note.Category)
        {
            case NoteCategory.Normal or NoteCategory.Long when isCritical: Haptic.Light(); break;
            case NoteCategory.Normal or NoteCategory.Long: Haptic.Medium(); break;
            case NoteCategory.Connection when isCritical: Haptic.Selection(); break;
            case NoteCategory.Connection: Haptic.Light(); break;
            case NoteCategory.Flick when isCritical: Haptic.Medium(); break;
            case NoteCategory.Flick: Haptic.Heavy(); break;
        }
    }
}
