/*
 * Checks how WordingManager reads key and text pairs from built-in files, lets master data replace
 * them and announces changes. Load supplies a file through GameContext.BuiltInTexts and forces a
 * fresh read. The manager is static and keeps its texts between calls, which is why Init and
 * ForceInit differ.
 */
namespace Velmo.Client.Tests;

public class WordingManagerTests : ClientTest
{
    [Fact]
    public void Built_in_texts_are_read_line_by_line()
    {
        // Covers both kinds of line ending, the comma placeholder, a written \n that becomes a
        // line break, and an empty text. Keys differ by case, and an unknown key gives an empty
        // string.
        Load("A,Hello_x_COMMA_x_ world\r\nB,two\\nlines\nC,\na,small");
        Assert.Equal(["A", "B", "C", "a"], WordingManager.GetKeyAll());
        Assert.Equal(["Hello, world", "two\nlines", "", "small", ""], new[] { "A", "B", "C", "a", "unknown" }.Select(WordingManager.Get));
    }

    [Fact]
    public void Faulty_lines_are_logged_with_their_number_and_skipped()
    {
        // Only lines with exactly one key and one text count, and the first of two equal keys
        // wins. The key {0} must be taken literally and not as a format placeholder.
        Load("A,first\nB,one,two\n,text\n\nA,second\n{0},braces\nZ,last");
        Assert.Equal(["first", "", "braces", "last"], new[] { "A", "B", "{0}", "Z" }.Select(WordingManager.Get));
        Assert.Equal(
            [
                "2行目のデータ\"B,one,two\"が想定のcsvと異なります",
                "3行目のデータ\",text\"にキーが入力されていません",
                "4行目のデータ\"\"が想定のcsvと異なります",
                "5行目のデータ\"A,second\"のキーは既に存在しています",
            ],
            TakeErrors().Select(line => line.Split("</color>")[1]));
    }

    [Fact]
    public void Texts_of_the_master_data_replace_built_in_ones_until_these_are_loaded_again()
    {
        Load("A,built in\nB,built in");
        // Here the later of two equal keys wins, unlike in files, and the comma placeholder stays
        // as it is. A row without a value gives an empty text, and one without a key must do no
        // harm.
        GameContext.MasterWordings = () =>
        [
            new MasterWording { wordingKey = "A", value = "first" },
            new MasterWording { wordingKey = "A", value = "last_x_COMMA_x_" },
            new MasterWording { wordingKey = "B" },
            new MasterWording { value = "no key" },
        ];
        WordingManager.AddMasterWording();
        Assert.Equal(["last_x_COMMA_x_", ""], [WordingManager.Get("A"), WordingManager.Get("B")]);

        // Init keeps texts that are already loaded; only ForceInit reads the files again and drops
        // the master data.
        WordingManager.Init();
        Assert.Equal("last_x_COMMA_x_", WordingManager.Get("A"));
        WordingManager.ForceInit();
        Assert.Equal("built in", WordingManager.Get("A"));
    }

    [Fact]
    public void A_missing_file_leaves_no_texts()
    {
        Load("A,text");
        // The reload clears the earlier text even though no file is found, and logs one error.
        Load(null);
        Assert.Empty(WordingManager.GetKeyAll());
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Texts_are_looked_up_again_once_for_a_change()
    {
        int refreshed = 0;
        void Count() => refreshed++;
        WordingManager.Refreshed += Count;
        WordingManager.SetDispKey(true);
        // Setting the same state again raises no event, so only the two real changes are counted.
        WordingManager.SetDispKey(true);
        Assert.Equal((1, true), (refreshed, WordingManager.DispKeyFlag));
        WordingManager.SetDispKey(false);
        // Refreshed is static and would otherwise keep calling Count after this test.
        WordingManager.Refreshed -= Count;
        Assert.Equal(2, refreshed);
    }

    private static void Load(string? text)
    {
        // Must be set before ForceInit, which asks for the texts of the folder. Null gives an
        // empty list, as if there were no file.
        GameContext.BuiltInTexts = folder => folder == "Wording" && text != null ? [text] : [];
        WordingManager.ForceInit();
    }
}
