using System.Globalization;

namespace Velmo;

/// <summary>A present is a small letter: the thing is its stamp, beside it stands why it came. Two hang side by side, one a little lower.</summary>
public abstract class LetterCell : ListViewItem
{
    private const float Lower = 16, StampTilt = 3;

    /// <summary>Long names are written smaller, and cut where that is not enough.</summary>
    private const float LargeName = 34, SmallName = 24;

    [Part] protected readonly CustomText receiveDate = null!;
    [Part] private readonly RectTransform letter = null!;
    [Part] private readonly RectTransform stamp = null!;
    [Part] private readonly RectTransform icon = null!;
    [Part] private readonly CustomText name = null!;
    [Part] private readonly CustomText explanation = null!;

    /// <summary>"Coins x 2,000", and "A stamp " for one alone.</summary>
    public static string GetLine(UserResource resource) => $"{UserResourceFactory.GetResourceName(resource)} {GetQuantity(resource)}";

    public static string GetQuantity(UserResource resource) =>
        resource.quantity >= 2 ? string.Create(CultureInfo.InvariantCulture, $"x {resource.quantity:N0}") : "";

    protected void Show(UserResource resource, string? reason)
    {
        bool isRight = CurrentIndex % 2 == 1;
        letter.AnchoredPosition = letter.AnchoredPosition with { Y = isRight ? -Lower : 0 };
        stamp.LocalEulerAngles = new Vector3(0, 0, isRight ? -StampTilt : StampTilt);
        GameObjectUtility.DestroyInTransform(icon);
        if (UserResourceFactory.CreateThumbnail(resource, icon, UIPartsThumbnail.Size.L, default) is { } thumbnail) thumbnail.VisibleInnerText = false;
        else LogUtility.LogError("A present of the unknown kind \"{0}\"", resource.resourceType);
        ShowName(GetLine(resource));
        UITextUtility.UpdateFittingShowAreaText(reason ?? "", explanation, explanation.RectTransform);
    }

    private void ShowName(string line)
    {
        (name.FontSize, name.Content) = (LargeName, line);
        name.FontSize = Math.Clamp(LargeName * name.RectTransform.Size.X / name.PreferredWidth, SmallName, LargeName);
        UITextUtility.UpdateFittingShowAreaText(line, name, name.RectTransform);
    }
}
