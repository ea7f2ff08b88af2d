namespace Kt;

/// <summary>Tells a build apart; filled in by the machine that builds.</summary>
public sealed class JenkinsBuildManifest
{
    public string scmBranch = "";
    public string buildNumber = "";
    public string jenkinsBuildTargetName = "";
    public string operationSystem = "";
}
