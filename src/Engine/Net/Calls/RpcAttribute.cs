namespace Engine.Net;

/// <summary>
/// Makes a partial void method a call from the authority to other peers. It arrives once, in order, together with
/// the state of its tick. Where the authority is among the targets, it runs there before the method returns.
/// A static one takes the runner first; when a client calls it, it runs there alone.
/// </summary>
/// <param name="body">The method that runs at the targets; by default "On" and the name of the call.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RpcAttribute(string? body = null) : Attribute
{
    public string? Body { get; } = body;

    public RpcTarget To { get; set; }
}

public enum RpcTarget
{
    All,

    /// <summary>The player who controls the object; nobody, if none does.</summary>
    InputAuthority,

    /// <summary>The player whom the first parameter names.</summary>
    Player,
}
