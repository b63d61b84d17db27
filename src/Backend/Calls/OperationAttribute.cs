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

    public static OperationAttribute Of(Type request) =>
        request.GetCustomAttribute<OperationAttribute>()
        ?? throw new ArgumentException($"{request.Name} names no operation.", nameof(request));
}
