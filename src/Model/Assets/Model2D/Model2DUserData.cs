namespace Velmo;

/// <summary>Words that belong to single layers of a person. It lies beside them as JSON.</summary>
public sealed class Model2DUserData
{
    public Body[] bodies = [];

    public sealed class Body
    {
        /// <summary>The layer's name.</summary>
        public string id = "";

        public string value = "";
    }
}
