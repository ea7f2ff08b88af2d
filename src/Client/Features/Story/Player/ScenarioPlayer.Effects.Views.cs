using System.Collections;

namespace Velmo;

/// <content>Movies, captions and full-screen texts, as far as the rest of the player has to do with them.</content>
public sealed partial class ScenarioPlayer
{
    /// <summary>For a routine: makes ready what the episode shows. The screen waits for it.</summary>
    public IEnumerator LoadMovie()
    {
        yield break;
    }

    /// <summary>Nothing is there yet, or any more.</summary>
    private void InitEffects() { }

    private void UnloadMovies() { }

    /// <summary>The reader is asked something.</summary>
    private void PauseMovie() { }

    private void ResumeMovie() { }

    /// <summary>Auto mode, fast forward or the hidden interface have changed in the menu.</summary>
    private void ChangeEffectModes() { }

    /// <summary>The story is skipped.</summary>
    private void ClearTexts() { }

    /// <summary>A line has ended.</summary>
    private void HidePlaceInfo() { }
}
