/*
 * Makes a list endless by letting indices run on below 0 and past the last entry, and wrapping
 * them only to choose data or a cell. IndexAt turns the scroll position into such an index, and
 * the two SetListViewItem methods turn an index back into a place, both counted from
 * offsetPosition. RepeatPosition, run at a press and at the start of a snap, brings the content
 * back by whole rounds and notes the shift in entriesBack.
 */
namespace Velmo.UI;

/// <summary>A list without end: after its last entry comes the first. Its scroll area needs free movement.</summary>
public class RepeatListVew : ListView
{
    private ScrollPosition offsetPosition;

    /// <summary>By how many entries the content has gone back in all.</summary>
    private int entriesBack;

    /// <summary>Where the first entry stands at the beginning.</summary>
    public enum CreateViewItemFirstPositionType
    {
        LeftTop = 0,
        Center = 1,
    }

    public CreateViewItemFirstPositionType FirstPositionType { get; set; }

    /// <summary>Whether the last <see cref="RepeatPosition"/> has moved the content by whole rounds.</summary>
    protected bool isResetedPositionCurrent { get; private set; }

    public override ScrollPosition GetContentPosition(int firstIndex, float offsetPos = 0)
    {
        ScrollPosition now = ScrollRect.Position;
        if (IsHorizontal()) return now with { X = -(double)pitch.X * (firstIndex / RowCount) - Padding.Left + offsetPos };
        return IsVertical() ? now with { Y = Line(firstIndex, ColumnCount) * (double)pitch.Y + Padding.Top + offsetPos } : default;
    }

    /// <summary>
    /// Counts from the padding, as GetContentPosition does, and not from offsetPosition, which
    /// Center shifts.
    /// </summary>
    public override int GetContentFirstIndex() => DataNum == 0 ? 0 : MathUtility.Wrap(IndexAt(Padding.Left, Padding.Top, 0), 0, DataNum);

    /// <summary>Counts on beyond the last entry, and below 0.</summary>
    public override int GetContentCenterIndex(float offsetPos = 0)
    {
        Vector2 half = ScrollRect.RectTransform.Size / 2;
        return IndexAt(offsetPosition.X, offsetPosition.Y, offsetPos + (IsHorizontal() ? half.X : half.Y));
    }

    /// <summary>
    /// Goes back by whole rounds, which nobody sees: the content never gets far away. Each entry stays in its cell, which a finger may be
    /// pressing.
    /// </summary>
    public void RepeatPosition()
    {
        isResetedPositionCurrent = false;
        if (ScrollRect.Content is not { } content || DataNum == 0 || IsHorizontal() == IsVertical()) return;
        int axis = IsHorizontal() ? 0 : 1;
        double at = ScrollRect.Position[axis];
        if (at >= 0 && at <= content.SizeOffset[axis]) return;

        // A round is a whole number of lines: 10 entries in 2 rows make 5.
        double round = (double)pitch[axis] * (DataNum / (axis == 0 ? RowCount : ColumnCount));
        // Sideways, progress is negative: at -2.5 rounds the floor is -3, so the content moves 3
        // rounds to 0.5 and entriesBack grows by 3 * DataNum.
        entriesBack += (int)Math.Floor(at / round) * (axis == 0 ? -DataNum : DataNum);
        // Leap shifts a running snap's target as well, so the way left to go stays the same.
        Leap(MathUtility.Wrap(at, 0, round));
        RefreshListViewItemAll();
        isResetedPositionCurrent = true;
    }

    public virtual void OnPointerDown(PointerEvent pointer) => RepeatPosition();

    public sealed override void OnDragPossible(PointerEvent pointer) => OnPointerDown(pointer);

    protected override void Initialize()
    {
        // Starts again from the padding, so that a repeated call from Resize does not add the room
        // twice.
        offsetPosition = new ScrollPosition(Padding.Left, Padding.Top);
        if (FirstPositionType == CreateViewItemFirstPositionType.LeftTop) return;
        if (FirstPositionType != CreateViewItemFirstPositionType.Center)
        {
            LogUtility.LogError(
                "不明な1つ目のリストビューアイテムの生成位置種別. createViewItemFirstPositionType{0}", FirstPositionType);
            return;
        }

        Vector2 room = (ScrollRect.RectTransform.Size - pitch) / 2;
        offsetPosition += IsHorizontal() ? new ScrollPosition(room.X, 0) : new ScrollPosition(0, room.Y);
    }

    protected override void CheckData()
    {
        // With 7 entries in 2 rows, index 7 would show entry 0 in the second row instead of the
        // first. This only logs.
        if (IsHorizontal() && DataNum % RowCount != 0)
            LogUtility.LogError("データ数({0})はRowCount({1})で割り切れません.割り切れるデータ数にしてください.", DataNum, RowCount);
        if (IsVertical() && DataNum % ColumnCount != 0)
            LogUtility.LogError("データ数({0})はColumnCount({1})で割り切れません.割り切れるデータ数にしてください.", DataNum, ColumnCount);
    }

    /// <summary>
    /// Only the entry is wrapped, not the line: with 6 entries in 2 rows, index -1 shows entry 5 on
    /// line -1, second row.
    /// </summary>
    protected override void SetListViewItemHorizontal(ListViewItem cell, int dataIndex) => Show(
        cell,
        MathUtility.Wrap(dataIndex, 0, DataNum),
        Line(dataIndex, RowCount) * (double)pitch.X + offsetPosition.X,
        -offsetPosition.Y - (double)pitch.Y * MathUtility.Wrap(dataIndex, 0, RowCount));

    protected override void SetListViewItemVertical(ListViewItem cell, int dataIndex) => Show(
        cell,
        MathUtility.Wrap(dataIndex, 0, DataNum),
        (double)pitch.X * MathUtility.Wrap(dataIndex, 0, ColumnCount) + offsetPosition.X,
        -offsetPosition.Y - Line(dataIndex, ColumnCount) * (double)pitch.Y);

    protected override int GetFirstIndex() => IndexAt(offsetPosition.X, offsetPosition.Y, 0);

    /// <summary>
    /// After a leap an entry's index is lower by as much as entriesBack has grown, so the sum still
    /// leads to the same cell.
    /// </summary>
    protected override int GetListViewIndex(int dataIndex) => MathUtility.Wrap(dataIndex + entriesBack, 0, CellCount);

    protected override int GetNeedViewItemNumHorizontal() => DataNum == 0 ? 0 : GetMaxViewItemNumHorizontal();

    protected override int GetNeedViewItemNumVertical() => DataNum == 0 ? 0 : GetMaxViewItemNumVertical();

    protected override double GetSnapTargetPosX(double checkPosX) => checkPosX;

    protected override double GetSnapTargetPosY(double checkPosY) => checkPosY;

    /// <summary>
    /// BeginSnap calls this before the final target is worked out, so the target is counted from
    /// the position after the leap.
    /// </summary>
    protected override void ExecuteSnapStartAction() => RepeatPosition();

    private protected override void Resize() => Initialize();

    /// <summary>
    /// Rounds down where integer division would round towards 0: index -1 in 2 columns belongs to
    /// line -1, not 0.
    /// </summary>
    private static int Line(int index, int across) => (int)Math.Floor((double)index / across);

    private int IndexAt(double x, double y, double offset)
    {
        ScrollPosition now = ScrollRect.Position;
        if (IsHorizontal()) return RowCount * (int)Math.Floor((offset - now.X - x) / pitch.X);
        return IsVertical() ? ColumnCount * (int)Math.Floor((offset + now.Y - y) / pitch.Y) : 0;
    }
}
