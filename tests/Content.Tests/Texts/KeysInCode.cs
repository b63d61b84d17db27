using System.Reflection;
using System.Reflection.Emit;
using System.Text.RegularExpressions;
using RadazUvodarIderezi.Scripts.Localisation;

namespace Content.Tests.Texts;

/// <summary>Finds the literals that compiled code makes text keys of. Keys that are put together at run time escape it.</summary>
internal static partial class KeysInCode
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly
        | BindingFlags.Instance
        | BindingFlags.Static
        | BindingFlags.Public
        | BindingFlags.NonPublic;

    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes)
        .GetFields()
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    public static IEnumerable<(string Key, Type User)> Of(Assembly assembly) =>
        from type in assembly.GetTypes()
        from method in type.GetMembers(Declared).OfType<MethodBase>()
        from key in In(method)
        select (key, type);

    /// <summary>A literal belongs to the next call that takes a string.</summary>
    private static List<string> In(MethodBase method)
    {
        List<string> keys = [],
            waiting = [];
        foreach (var (code, token) in Instructions(method.GetMethodBody()?.GetILAsByteArray() ?? []))
        {
            if (code == OpCodes.Ldstr)
            {
                waiting.Add(method.Module.ResolveString(token));
            }
            else if (code.OperandType == OperandType.InlineMethod && waiting.Count > 0)
            {
                var callee = method.Module.ResolveMethod(
                    token,
                    method.DeclaringType!.GetGenericArguments(),
                    method.IsGenericMethod ? method.GetGenericArguments() : null
                )!;
                if (callee.GetParameters().Any(parameter => parameter.ParameterType == typeof(string)))
                {
                    var makesKey =
                        callee.DeclaringType == typeof(LocalisationKey)
                        || callee.DeclaringType == typeof(LocalisationExtensions);
                    keys.AddRange(waiting.Where(literal => makesKey && KeyShape.IsMatch(literal)));
                    waiting.Clear();
                }
            }
            else if (code == OpCodes.Stfld || code == OpCodes.Stsfld || code == OpCodes.Stelem_Ref)
            {
                waiting.Clear();
            }
        }

        return keys;
    }

    /// <summary>Patterns such as "{0}/{1}" go the same way, and are their own text.</summary>
    [GeneratedRegex(@"^[A-Z]\w*$")]
    private static partial Regex KeyShape { get; }

    private static IEnumerable<(OpCode Code, int Token)> Instructions(byte[] body)
    {
        for (var at = 0; at < body.Length; )
        {
            var code = Codes[body[at] == 0xFE ? (short)(0xFE00 | body[at + 1]) : body[at]];
            at += code.Size;
            var size = code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(body, at),
                _ => 4,
            };
            yield return (code, size == 4 ? BitConverter.ToInt32(body, at) : 0);
            at += size;
        }
    }
}
