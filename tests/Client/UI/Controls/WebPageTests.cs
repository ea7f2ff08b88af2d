/*
 * Reads short pieces of HTML and compares the parts found, each written as kind, text and address
 * and joined by bars.
 */
namespace Velmo.Client.Tests;

public class WebPageTests
{
    /// <summary>
    /// A link follows its paragraph as a part of its own. Entities are decoded after the tags are
    /// read, so an escaped &lt;b&gt; stays text. A paragraph without an end still counts; an empty
    /// one does not.
    /// </summary>
    [Theory]
    [InlineData("<title>No</title><h1>Big\n <b>news</b></h1>", "Title Big news")]
    [InlineData("<h2>Tock &amp; Thread</h2><p class='x'>&lt;b&gt;</p>", "Heading Tock & Thread|Paragraph <b>")]
    [InlineData("<script>p</script><pre>x</pre><p></p>", "")]
    [InlineData("""<p>See <a class="x" href="a?b=1&amp;c=2">here</a>.</p>""", "Paragraph See here.|Link here a?b=1&c=2")]
    [InlineData("""<img alt="" src="ferry.png"/><p>Last one""", "Picture ferry.png")]
    public void Reads_what_the_game_shows(string html, string expected)
    {
        // A picture without text would leave two spaces, a part without address one at the end.
        IEnumerable<string> parts = WebPage.Read(html).Select(static it => $"{it.Kind} {it.Text} {it.Address}".Replace("  ", " ").Trim());
        Assert.Equal(expected, string.Join('|', parts));
    }
}
