namespace Velmo;

/// <summary>What a song's show is made of: its people's places, its stage, its crowd. It lies in the song's bundle as "data", written as JSON.</summary>
public sealed class MusicVideoData
{
    public const string FileName = "data.json";

    /// <summary>Pictures of its own on a known stage and things before its camera have this number as well.</summary>
    public int id;

    public string name = "";

    /// <summary>In the order of the formation.</summary>
    public CharacterInfo[] characterInfos = [];

    public StageInfo stageInfo = new();
    public CameraInfo cameraInfo = new();

    public int Id => id;

    public string Name => name;

    public CharacterInfo[] CharacterInfos => characterInfos;

    public StageInfo StageInfo => stageInfo;

    public CameraInfo CameraInfo => cameraInfo;
}
