namespace Velmo;

/// <summary>A week is a tune, and each of its days a note. Who comes back tomorrow hears one more.</summary>
internal static class CalendarTune
{
    /// <summary>Steps above the lowest note. The last one is answered only in calendars of eight days a line.</summary>
    private static readonly int[] Steps = [0, 2, 4, 2, 5, 4, 7, 4];

    public static int Length => Steps.Length;

    public static string CueOf(int day) => $"LOGIN_BONUS_NOTE_{Steps[day % Length]}";

    /// <summary>From -1, the lowest string, to 1.</summary>
    public static float HeightOf(int day) => Steps[day % Length] / 3.5f - 1;
}
