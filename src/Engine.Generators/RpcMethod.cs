/*
 * Reads a method marked as a remote call and checks it before any code is written for it. Read
 * builds the record first, because the checks use its own Sent, SignatureFault and FitsAsBody, and
 * hands it out only if they all pass. CallWriter relies on that and indexes parameters without
 * checking again.
 */
using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>
/// Read casts the attribute's number to this, so the order must match the values used there. A
/// missing "To" counts as 0, All.
/// </summary>
internal enum RpcTarget
{
    All,
    InputAuthority,
    Player,
}

/// <summary>A remote call that has been found in order.</summary>
internal sealed record RpcMethod(IMethodSymbol Symbol, RpcTarget Target, string Body)
{
    /// <summary>The parameters that travel: all but the runner of a static call.</summary>
    public IEnumerable<IParameterSymbol> Sent => Symbol.Parameters.Skip(Symbol.IsStatic ? 1 : 0);

    /// <summary>Names the method on the wire: a hash of its whole signature.</summary>
    public uint Id { get; } =
        Symbol.ToDisplayString().Aggregate(2166136261, (hash, letter) => (hash ^ letter) * 16777619);

    /// <summary>Null if the method is no remote call, or if something is wrong with it.</summary>
    public static RpcMethod? Read(IMethodSymbol method, Problems problems)
    {
        if (method.Attribute("RpcAttribute") is not { } attribute)
        {
            return null;
        }

        // Without a name in the attribute the body is "On" plus the method's: Fire calls OnFire.
        var call = new RpcMethod(
            method,
            (RpcTarget)(attribute.Option("To") as int? ?? 0),
            attribute.MethodName() ?? $"On{method.Name}"
        );
        // The first failure ends the chain, so a method gets one message at most.
        var isSound =
            problems.Require(method.IsPartial(), Problems.NotPartial, method)
            && problems.Require(
                method.IsStatic || method.ContainingType.IsNet("SimulationBehaviour"),
                Problems.WrongOwner,
                method,
                "SimulationBehaviour"
            )
            && problems.Require(call.SignatureFault() is null, Problems.WrongSignature, method, call.SignatureFault()!)
            && call.Sent.All(parameter =>
                problems.Require(
                    IsText(parameter) || Codecs.For(parameter.Type, isRaw: false) is not null,
                    Problems.WrongType,
                    parameter,
                    parameter.Type
                )
            )
            && problems.Require(
                method.ContainingType.Methods(call.Body).Any(call.FitsAsBody),
                Problems.NoBody,
                method,
                call.Body
            );
        return isSound ? call : null;
    }

    public static bool IsText(IParameterSymbol parameter) => parameter.Type.SpecialType == SpecialType.System_String;

    /// <summary>
    /// The runner is checked before the target, since Sent skips a static method's first parameter
    /// unseen. A missing parameter counts as the wrong type.
    /// </summary>
    private string? SignatureFault() =>
        !Symbol.ReturnsVoid
        || Symbol.IsGenericMethod
        || Symbol.Parameters.Any(parameter => parameter.RefKind != RefKind.None)
            ? "return void, not be generic and take its parameters by value"
        : Symbol.IsStatic && !(Symbol.Parameters.FirstOrDefault()?.Type).IsNet("NetworkRunner")
            ? "take the NetworkRunner first, since it is static"
        : Symbol.IsStatic && Target == RpcTarget.InputAuthority ? "belong to an object to reach its input authority"
        : Target == RpcTarget.Player && !(Sent.FirstOrDefault()?.Type).IsNet("PlayerRef")
            ? "take the PlayerRef of its target first"
        : null;

    /// <summary>
    /// A body that was itself a remote call would send again. Types are compared by position and
    /// names may differ, as CallWriter passes arguments by position.
    /// </summary>
    private bool FitsAsBody(IMethodSymbol body) =>
        body.Attribute("RpcAttribute") is null
        && (body.IsStatic || !Symbol.IsStatic)
        && body.Parameters.Length == Symbol.Parameters.Length
        && body.Parameters.All(parameter => parameter.Type.Is(Symbol.Parameters[parameter.Ordinal].Type));
}
