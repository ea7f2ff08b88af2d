using System.Globalization;
using System.Text.RegularExpressions;

namespace Velmo.Content.Areas;

/// <summary>Where people can walk in an area, as its page says: "cells 34 x 6 of 104 x 50 at 32 780", with the upper left corner of the first cell.</summary>
internal sealed partial class AreaGround
{
    /// <summary>Pixels a second at which no foot slides, for a figure in its full size.</summary>
    private const float WalkingSpeed = 196, RunningSpeed = 440;

    /// <summary>A step away from the viewer looks shorter than it is.</summary>
    private readonly float depth;

    /// <summary>How large figures stand there.</summary>
    private readonly float size;

    private readonly (Vector2 From, Vector2 To)[] ways;
    private readonly HashSet<int> crowd;

    private AreaGround(AreaGridData grid, AreaViewType view, string[] ways)
    {
        (Grid, View, size, depth) = (grid, view, view == AreaViewType.side_view ? 0.6f : 0.475f, view == AreaViewType.side_view ? 2.2f : 1.7f);
        (this.ways, crowd) = ([.. ways.SelectMany(AreaWay.Stretches)], [.. ways.SelectMany(AreaWay.Crowd)]);
    }

    public AreaGridData Grid { get; }

    public AreaViewType View { get; }

    /// <summary>A single cell where the page does not tell.</summary>
    public static AreaGround Of(string area)
    {
        MasterArea? row = Array.Find(TableReader.ReadTolerantly<MasterArea>(EmbeddedText.Read("tables/areas.txt")), row => row.assetbundleName == area);
        return Read(TextOf(area), row?.ViewType ?? AreaViewType.side_view);
    }

    /// <summary>The lines that tell of the ground.</summary>
    public static string TextOf(string area) => EmbeddedText.Exists($"areas/{area}.txt")
        ? string.Join('\n', EmbeddedText.Read($"areas/{area}.txt").Split('\n').Where(static line => line.StartsWith("cells ", StringComparison.Ordinal) || line.StartsWith("way ", StringComparison.Ordinal)))
        : "";

    public static AreaGround Read(string text, AreaViewType view)
    {
        Match line = CellsLine().Match(text);
        if (!line.Success && text.Contains("cells ", StringComparison.Ordinal))
            throw new InvalidDataException($"\"{text.Split('\n')[0]}\" does not tell where people walk, as \"cells 34 x 6 of 104 x 50 at 32 770\" does.");
        float[] numbers = [.. line.Groups.Values.Skip(1).Select(static it => float.Parse(it.Value, CultureInfo.InvariantCulture))];
        AreaGridData grid = !line.Success ? new AreaGridData() : new AreaGridData
        {
            Columns = (int)numbers[0], Rows = (int)numbers[1], CellSize = new Vector2(numbers[2], numbers[3]), Offset = new Vector2(numbers[4], -numbers[5]),
        };
        return new AreaGround(grid, view, [.. text.Split('\n').Where(static it => it.StartsWith("way ", StringComparison.Ordinal))]);
    }

    /// <summary>Whether somebody is one of the crowd there.</summary>
    public bool IsInCrowd(int character2d) => crowd.Contains(character2d);

    /// <summary>Whether the crowd passes there.</summary>
    public bool IsOnWay(Vector2 cell) => Array.Exists(ways, way =>
    {
        Vector2 along = way.To - way.From;
        float share = along == default ? 0 : Math.Clamp(Vector2.Dot(cell - way.From, along) / along.LengthSquared(), 0, 1);
        Vector2 off = cell - way.From - along * share;
        return MathF.Abs(off.X) < 0.7f && MathF.Abs(off.Y) < 0.6f;
    });

    public bool Has(Vector2 cell) => cell.X >= 0 && cell.Y >= 0 && cell.X < Grid.Columns && cell.Y < Grid.Rows;

    /// <summary>Says so of a cell that is not there.</summary>
    public string Lacks(Vector2 cell) => $"there is no cell {cell.X} {cell.Y}, the last one is {Grid.Columns - 1} {Grid.Rows - 1}";

    /// <summary>The middle of a cell on the painted area.</summary>
    public Vector2 Place(Vector2 cell) => new Vector2(Grid.Offset.X, -Grid.Offset.Y) + (cell + new Vector2(0.5f)) * Grid.CellSize;

    public float SecondsBetween(Vector2 from, Vector2 to, bool isRunning = false)
    {
        (Vector2 start, Vector2 end) = (Place(from), Place(to));
        (Vector2 way, float nearness) = (end - start, 1);
        if (View == AreaViewType.side_view) nearness = AreaBook.SizeAt((start.Y + end.Y) / 2);
        else way = new Vector2(way.X - way.Y, (way.X + way.Y) / 2) * MathF.Sqrt(0.5f);
        return (way * new Vector2(1, depth)).Length() / ((isRunning ? RunningSpeed : WalkingSpeed) * size * nearness);
    }

    [GeneratedRegex(@"^cells (\d+) x (\d+) of ([\d.]+) x ([\d.]+) at (-?[\d.]+) (-?[\d.]+)", RegexOptions.Multiline)]
    private static partial Regex CellsLine();
}
