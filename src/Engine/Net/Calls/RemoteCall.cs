namespace Engine.Net;

/// <summary>Which method of which behaviour a call means. A static call names no object.</summary>
internal readonly record struct RemoteCall(NetworkId Object, int Behaviour, uint Method)
{
    public const int MostArgumentWords = 512;
}
