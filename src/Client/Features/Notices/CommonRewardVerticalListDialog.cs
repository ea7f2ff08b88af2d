/*
 * Gives each resource a row of its own in a list view, whatever their number; the content of the
 * notice must be an array of UserResource.
 */
namespace Velmo;

/// <summary>More things than fit side by side.</summary>
public sealed class CommonRewardVerticalListDialog : NoticeDialog
{
    [Part] private readonly ListView listView = null!;

    public override void Setup(Notice notice)
    {
        ShowBody(TextMarkup.Escape(notice.BodyText));
        Setup((UserResource[])notice.Content);
    }

    public void Setup(IReadOnlyList<UserResource> resources) =>
        listView.Fill(resources, static (UIPartsThumbnailRewardListCell cell, UserResource resource) => cell.Setup(resource));
}
