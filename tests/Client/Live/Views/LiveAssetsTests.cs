namespace Velmo.Client.Tests;

public sealed class LiveAssetsTests : FieldTest
{
    /// <summary>A wrong name, here or there, would only be seen by somebody who misses a light.</summary>
    [Fact]
    public void Every_light_and_banner_that_has_a_name_lies_in_its_bundle()
    {
        foreach (string name in typeof(LiveEffectDefine).GetFields().Select(static field => (string)field.GetRawConstantValue()!))
        {
            string bundle = name.StartsWith("fx_result", StringComparison.Ordinal) ? LiveConfig.ResultBundleName : LiveConfig.EffectBundleName;
            Assert.True(LiveAssets.LoadTemplate(bundle, name) is not null, name);
        }
    }
}
