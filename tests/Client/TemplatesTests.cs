using Velmo.Engine;

namespace Velmo.Tests;

public class TemplatesTests
{
    [Fact]
    public void Every_template_can_be_loaded()
    {
        Templates.Library.AddAll(typeof(Bootstrap).Assembly);
        List<string> errors = [];
        foreach (string name in Templates.Library.Names)
        {
            try
            {
                Templates.Library.Get(name);
            }
            catch (TemplateException error)
            {
                errors.Add(error.Message);
            }
        }

        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }
}
