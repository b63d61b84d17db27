/*
 * Turns checked RpcMethods into C# text. The sender is the implementation of the partial method:
 * it begins a call, writes the arguments, sends them, and runs the body locally if sending returns
 * true. The receiver reads the arguments and calls the same body. Instance receivers are reached
 * through a ReceiveCall override, static ones through assembly attributes. Both ends walk Sent in
 * the same order, which is what keeps writing and reading in step.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using static Engine.Generators.Symbols;

namespace Engine.Generators;

/// <summary>Writes the sending and the receiving end of a class's remote calls.</summary>
internal static class CallWriter
{
    /// <summary>
    /// Separate from Write because C# wants assembly attributes ahead of all type declarations.
    /// </summary>
    public static void WriteAssemblyAttributes(StringBuilder code, INamedTypeSymbol type, List<RpcMethod> calls)
    {
        foreach (var call in calls.Where(call => call.Symbol.IsStatic))
        {
            code.AppendLine($"[assembly: {Net}StaticRpc({call.Id}u, typeof({type.Code()}), \"{Receiver(call)}\")]");
        }
    }

    public static void Write(StringBuilder code, List<RpcMethod> calls)
    {
        foreach (var call in calls)
        {
            WriteSender(code, call);
            WriteReceiver(code, call);
        }

        // Static calls are not dispatched by ReceiveCall, so a class with no others needs no
        // override.
        if (calls.TrueForAll(call => call.Symbol.IsStatic))
        {
            return;
        }

        code.AppendLine(
            $"    protected override bool ReceiveCall(uint method, ref {Net}RpcReader arguments)\n    {{\n        switch (method)\n        {{"
        );
        foreach (var call in calls.Where(call => !call.Symbol.IsStatic))
        {
            code.AppendLine($"            case {call.Id}u: {Receiver(call)}(ref arguments); return true;");
        }

        // An unknown number goes to the base class, which may have declared the call itself.
        code.AppendLine("            default: return base.ReceiveCall(method, ref arguments);\n        }\n    }");
    }

    private static void WriteSender(StringBuilder code, RpcMethod call)
    {
        var method = call.Symbol;
        foreach (var parameter in call.Sent.Where(parameter => !RpcMethod.IsText(parameter)))
        {
            code.AppendLine(
                $"    private static readonly {Codecs.For(parameter.Type, isRaw: false)} {Codec(call, parameter)} = new();"
            );
        }

        // The @ lets a parameter bear the name of a C# keyword.
        var parameters = string.Join(
            ", ",
            method.Parameters.Select(parameter => $"{parameter.Type.Code()} @{parameter.Name}")
        );
        // If the call cannot begin, the generated method returns at once: nothing is sent and the
        // body does not run.
        var begin = method.IsStatic
            ? $"{Net}RpcWriter.TryBeginStatic(@{method.Parameters[0].Name}, {call.Id}u, out var __call)"
            : $"TryBeginCall({call.Id}u, \"{method.Name}\", out var __call)";
        code.AppendLine($"    {method.Declaration().Modifiers.Modifiers()} void {method.Name}({parameters})\n    {{")
            .AppendLine($"        if (!{begin}) return;");
        foreach (var parameter in call.Sent)
        {
            code.AppendLine(
                $"        __call.Write({(RpcMethod.IsText(parameter) ? "" : $"{Codec(call, parameter)}, ")}@{parameter.Name});"
            );
        }

        // For Player the first sent parameter is the target, which SignatureFault has made sure
        // of. It still travels as an argument like the rest.
        var send = call.Target switch
        {
            RpcTarget.InputAuthority => "SendTo(this.Object.InputAuthority)",
            RpcTarget.Player => $"SendTo(@{call.Sent.First().Name})",
            _ => "SendToAll()",
        };
        var arguments = string.Join(", ", method.Parameters.Select(parameter => $"@{parameter.Name}"));
        code.AppendLine($"        if (__call.{send}) {call.Body}({arguments});\n    }}");
    }

    private static void WriteReceiver(StringBuilder code, RpcMethod call)
    {
        var values = call.Sent.Select(parameter =>
            RpcMethod.IsText(parameter) ? "arguments.ReadString()" : $"arguments.Read({Codec(call, parameter)})"
        );
        // The runner does not travel, so a static receiver takes it from the reader: Hello(runner,
        // text) becomes OnHello(arguments.Runner, arguments.ReadString()).
        var (modifier, all) = call.Symbol.IsStatic ? ("static ", values.Prepend("arguments.Runner")) : ("", values);
        code.AppendLine(
            $"    private {modifier}void {Receiver(call)}(ref {Net}RpcReader arguments) => {call.Body}({string.Join(", ", all)});"
        );
    }

    /// <summary>
    /// The number keeps overloads apart, as in __Fire77Codec0 for the first parameter.
    /// </summary>
    private static string Codec(RpcMethod call, IParameterSymbol parameter) =>
        $"__{call.Symbol.Name}{call.Id}Codec{parameter.Ordinal}";

    private static string Receiver(RpcMethod call) => $"__Receive{call.Symbol.Name}{call.Id}";
}
