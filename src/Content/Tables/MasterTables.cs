using Velmo.Content.Areas;
using Velmo.Content.Areas.Scenes;
using Velmo.Content.Evenings;
using Velmo.Content.Stories;

namespace Velmo.Content;

/// <summary>Writes all tables: those that people edit from their texts, long ones by computing them.</summary>
internal static class MasterTables
{
    public static MaserDataAll Write(Shelf shelf, Faults faults) => Write(shelf, faults, Text).Data;

    /// <summary>Writes them and looks for everything that they name.</summary>
    public static MaserDataAll WriteAndCheck(Shelf shelf, Faults faults)
    {
        TableBook book = Write(shelf, faults, Text);
        if (book.IsWhole)
        {
            new AssetCheck(book.Data, book.Origins, shelf, faults).Run();
            new StoryCheck(book.Data, shelf, faults).Run();
            AreaCheck.Run(book.Data, SceneBook.All, static area => EmbeddedText.Exists($"areas/{area}.txt") ? EmbeddedText.Read($"areas/{area}.txt") : null, faults);
        }

        // What the tables lack, players would lack again.
        if (faults.Count == 0) new PlayerCheck(book.Data, book.Origins, faults).Run();
        return book.Data;
    }

    /// <param name="texts">Finds the text of a table by its name.</param>
    public static TableBook Write(Shelf shelf, Faults faults, Func<string, string?> texts)
    {
        var book = new TableBook(shelf, faults, texts);
        try
        {
            Fill(book, texts);
            book.IsWhole = true;
        }
        catch (Exception) when (faults.Count > 0)
        {
            // What one table lacks the next would have needed. The faults tell.
        }

        return book;
    }

    private static void Fill(TableBook book, Func<string, string?> texts)
    {
        CharacterTables.Write(book);
        CostumeTables.Write(book);
        CardTables.Write(book);
        StoryTables.Write(book);
        MusicTables.Write(book);
        LevelTables.Write(book);
        ShopTables.Write(book);
        GachaTables.Write(book);
        ChallengeTables.Write(book);
        MissionTables.Write(book);
        CutinTables.Write(book);
        SceneRecipes.Write(book);
        ConcertTables.Write(book);
        book.Data.wordings = [.. EmbeddedText.Pages("wording/").SelectMany(static page => Wordings(page.Text))];
        book.Data.resourceBoxes = book.Boxes.All;
        book.Data.releaseConditions = book.Conditions.All;
        foreach (IAfterRead row in book.Data.musicTags!) row.OnAfterDeserialize();
        new TableCheck(book.Data, book.Origins, book.Faults).Run();
    }

    /// <summary>The texts that come with the program, so that a server can change them without a new version.</summary>
    private static IEnumerable<MasterWording> Wordings(string text) =>
        from line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
        let halves = line.TrimEnd('\r').Split(',')
        select new MasterWording { wordingKey = halves[0], value = halves[^1].Replace("_x_COMMA_x_", ",").Replace("\\n", "\n") };

    private static string? Text(string table) => EmbeddedText.Exists($"tables/{table}.txt")
        ? EmbeddedText.Read($"tables/{table}.txt")
        : null;
}
