using System.Reflection;

namespace Backend;

public enum Credential
{
    None,
    SessionTicket,
    EntityToken,
}

/// <summary>Where a request is sent. The client and the services both go by it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OperationAttribute(string path) : Attribute
{
    public string Path { get; } = path;

    public Credential Credential { get; } =
        path.StartsWith("Client/Login", StringComparison.Ordinal) ? Credential.None
        : path.StartsWith("Client/", StringComparison.Ordinal) ? Credential.SessionTicket
        : Credential.EntityToken;

    /// <summary>The header that carries the credential.</summary>
    public string Header => Credential == Credential.SessionTicket ? "X-Authorization" : "X-EntityToken";

    /// <summary>Whether it only asks for something, so that it may be sent again when no answer comes.</summary>
    public bool OnlyReads { get; } =
        Array.Exists(["/Get", "/List", "/Find", "/Validate"], verb => path.Contains(verb, StringComparison.Ordinal));

    public static OperationAttribute Of(Type request) =>
        request.GetCustomAttribute<OperationAttribute>()
        ?? throw new ArgumentException($"{request.Name} names no operation.", nameof(request));
}
