/*
 * Lays out up to five thumbnails with one line of text for each, and sizes the window to fit. The
 * Setup for a notice shows the body text first, because the other one reads MessageBodyText to
 * decide how far everything moves down. The offset lets a caller begin further on in a longer
 * list.
 */
namespace Velmo;

/// <summary>Up to five things that the player got, side by side, and their names. A single one also tells what it is good for.</summary>
public sealed class CommonRewardDialog : NoticeDialog
{
    private const int ITEM_MAX = 5;
    private const float ThumbnailWidth = 190, LineHeight = 36.6f, FullHeight = 715;

    /// <summary>Below the upper edge, without a text above.</summary>
    private const float ThumbnailsAt = -220, NamesAt = -322;

    private const float BodyTextHeight = 64;

    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText itemText = null!;
    [Part] private readonly CustomText descriptionText = null!;

    public override void Setup(Notice notice)
    {
        ShowBody(TextMarkup.Escape(notice.BodyText));
        Setup((UserResource[])notice.Content, 0);
    }

    /// <param name="offset">The first one to be shown.</param>
    public void Setup(IReadOnlyList<UserResource> resources, int offset)
    {
        UserResource[] shown = [.. resources.Skip(offset).Take(ITEM_MAX)];
        float extra = string.IsNullOrEmpty(MessageBodyText?.Content) ? 0 : BodyTextHeight;
        thumbnailRoot.AnchoredPosition = thumbnailRoot.AnchoredPosition with { Y = ThumbnailsAt - extra };
        // The root is as wide as its thumbnails: three of them take 3 * 190 = 570.
        thumbnailRoot.Size = thumbnailRoot.Size with { X = shown.Length * ThumbnailWidth };
        var window = (RectTransform)windowObject.Transform;
        // The full height holds five names, and each missing one takes off a line. Two things
        // below a body text give 64 + 715 - 36.6 * 3 = 669.2.
        window.Size = window.Size with { Y = extra + FullHeight - LineHeight * (ITEM_MAX - shown.Length) };
        foreach (UserResource resource in shown)
            UserResourceFactory.CreateThumbnail(resource, thumbnailRoot, UIPartsThumbnail.Size.L, UserResourceFactory.ResourceSetting.RewardDialogSetting);
        itemText.RectTransform.AnchoredPosition = itemText.RectTransform.AnchoredPosition with { Y = NamesAt - extra };
        itemText.Content = string.Concat(shown.Select(static it => $"{TextMarkup.Escape(UserResourceFactory.GetResourceLine(it))}\n"));
        // The description takes the place of the second name, which is free only when a single
        // thing is shown; otherwise it is emptied.
        descriptionText.RectTransform.AnchoredPosition = itemText.RectTransform.AnchoredPosition - new Vector2(0, LineHeight);
        descriptionText.Content = shown is [var single] ? TextMarkup.Escape(UserResourceFactory.GetResourceDescription(single)) : "";
    }
}
