namespace Engine.Net;

/// <summary>Names a player of a session. The default names nobody; one who returns gets the same again.</summary>
public readonly record struct PlayerRef(int Raw) : IComparable<PlayerRef>
{
    public static PlayerRef None => default;

    public bool IsValid => Raw > 0;

    public int CompareTo(PlayerRef other) => Raw.CompareTo(other.Raw);

    public override string ToString() => IsValid ? $"[Player:{Raw}]" : "[Player:None]";
}
