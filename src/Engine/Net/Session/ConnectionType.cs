namespace Engine.Net;

public enum ConnectionType
{
    None,
    Direct,
}
