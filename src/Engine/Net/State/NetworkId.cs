namespace Engine.Net;

/// <summary>Names a networked object on all peers. The default names none; a session never uses one twice.</summary>
public readonly record struct NetworkId(uint Raw) : IComparable<NetworkId>
{
    public static NetworkId None => default;

    public bool IsValid => Raw != 0;

    public int CompareTo(NetworkId other) => Raw.CompareTo(other.Raw);

    public override string ToString() => IsValid ? $"[Id:{Raw}]" : "[Id:None]";
}
