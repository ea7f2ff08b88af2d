namespace Velmo;

/// <summary>A dialog that is made for a kind of <see cref="Notice"/>.</summary>
public interface INoticeDialog
{
    void Setup(Notice notice);
}
