namespace Velmo;

/// <summary>
/// Finds out before it matters whether a live has a sound, and makes it ready: asking for one that is missing would end what goes on at
/// that moment, and one that has to be decoded first would come late.
/// </summary>
internal static class LiveSounds
{
    public static bool Has(string cueName)
    {
        bool exists = SoundManager.Instance.ExistsCueName(cueName);
        if (exists) SoundManager.Instance.Prepare(cueName);
        else LogUtility.LogWarning("The live has no sound {0}", cueName);
        return exists;
    }
}
