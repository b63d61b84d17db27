namespace Engine.Injection;

public enum Lifetime
{
    /// <summary>One for the scope that registers it and all below; it is built from that scope's services.</summary>
    Single,

    /// <summary>One for each scope that resolves it.</summary>
    PerScope,

    /// <summary>A new one every time.</summary>
    Transient,
}
