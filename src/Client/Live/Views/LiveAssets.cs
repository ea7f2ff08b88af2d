using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>What the live shows comes from its bundles. It goes on without a template that is missing.</summary>
internal static class LiveTemplates
{
    public static Template? Load(string bundleName, string name)
    {
        Template? template = AssetBundleUtility.LoadSceneNode(bundleName, name);
        if (template is null) LogUtility.LogWarning("The live has no \"{0}\" in {1}", name, bundleName);
        return template;
    }
}
