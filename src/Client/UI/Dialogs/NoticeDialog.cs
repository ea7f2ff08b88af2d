namespace Velmo;

/// <summary>A dialog that is made for a kind of <see cref="Notice"/>. It comes together with its pictures.</summary>
public abstract class NoticeDialog : Common1ButtonDialog
{
    public abstract void Setup(Notice notice);

    public override void Open() => OpenWithPictures(base.Open);
}
