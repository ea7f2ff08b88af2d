namespace Velmo;

/// <summary>A visit: a jar with the sound that was brought home from there.</summary>
public sealed class StorySelectVelmoCell : StorySelectCell
{
    [Part] private readonly Graphic contentImage = null!;

    public override void Setup(ViewData viewData, TweenRotation newIconMaster)
    {
        base.Setup(viewData, newIconMaster);
        TitleText.Content = viewData.Extension.StoryTitle;
        contentImage.Color = viewData.Extension.StoryColor;
        IsLock = IsNew = false;
    }
}
