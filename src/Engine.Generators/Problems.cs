/*
 * Holds the rules for networked declarations and collects the breaches found in one class. The
 * Read methods of RpcMethod and StateProperty chain Require calls with &&, so a member stops at
 * its first problem while the other members are still checked. BehaviourGenerator reports the
 * collected list as compile errors.
 */
using Microsoft.CodeAnalysis;

namespace Engine.Generators;

/// <summary>What can be wrong with a networked class, and what was found wrong with one.</summary>
internal sealed class Problems
{
    public static readonly DiagnosticDescriptor NotPartial = Rule(
        1,
        "'{0}' must be partial, so that its networked half can be written"
    );
    public static readonly DiagnosticDescriptor WrongOwner = Rule(
        2,
        "'{0}' must be an instance member of a class that derives from {1}"
    );
    public static readonly DiagnosticDescriptor WrongType = Rule(
        3,
        "'{0}' has the type {1}, which cannot be shared; use an unmanaged type, a string, a NetworkObject, a behaviour, or for state a NetworkArray, NetworkList or NetworkDictionary of unmanaged types or references"
    );
    public static readonly DiagnosticDescriptor NoCapacity = Rule(
        4,
        "'{0}' needs a capacity: [Networked(Capacity = 16)]"
    );
    /// <summary>
    /// The accessors come as an argument, because their braces would be taken for placeholders in
    /// the message itself.
    /// </summary>
    public static readonly DiagnosticDescriptor WrongAccessors = Rule(5, "'{0}' must be declared with {1}");
    public static readonly DiagnosticDescriptor NoChangeMethod = Rule(
        6,
        "'{0}' names a change method that does not exist; declare 'void {1}()' or 'void {1}({2} previous)'"
    );
    public static readonly DiagnosticDescriptor NoBody = Rule(
        7,
        "The remote call '{0}' needs a body: a method '{1}' with the same parameters"
    );
    /// <summary>
    /// {1} is a phrase from SignatureFault and has to read on after "must".
    /// </summary>
    public static readonly DiagnosticDescriptor WrongSignature = Rule(8, "The remote call '{0}' must {1}");

    private readonly List<Diagnostic> _found = [];

    public IReadOnlyList<Diagnostic> Found => _found;

    /// <summary>Notes a problem of <paramref name="symbol"/> unless the condition holds, and passes the condition on.</summary>
    public bool Require(bool condition, DiagnosticDescriptor rule, ISymbol symbol, params object[] details)
    {
        // {0} is the symbol's name and the details start at {1}. Details are evaluated even when
        // the condition holds, so callers may pass a null that is then not used.
        if (!condition)
        {
            _found.Add(Diagnostic.Create(rule, symbol.Locations[0], [symbol.Name, .. details]));
        }

        return condition;
    }

    /// <summary>
    /// Number 3 becomes NET003. Numbers are given by hand and must differ.
    /// </summary>
    private static DiagnosticDescriptor Rule(int number, string message) =>
        new($"NET{number:000}", "Networked declaration", message, "Networking", DiagnosticSeverity.Error, true);
}
