namespace Velmo;

/// <summary>What the timelines of songs call those whom they move.</summary>
internal static class ShowNames
{
    /// <summary>Women and men may dance apart.</summary>
    public static string Character(int place, MotionInfo motion, MasterGameCharacter? character)
    {
        string name = FormattableString.Invariant($"Character{place}");
        return motion.MotionType == MotionType.Gender ? name + (character?.IsFigureMan == true ? "_Male" : "_Female") : name;
    }

    public static string MusicItem(int place, int item) => FormattableString.Invariant($"MusicItem{place}_{item}");
}
