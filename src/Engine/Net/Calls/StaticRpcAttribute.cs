using System.Reflection;

namespace Engine.Net;

/// <summary>Written by the generator, so that a client finds the receiver of a static call.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class StaticRpcAttribute(uint method, Type type, string receiver) : Attribute
{
    public uint Method { get; } = method;
    public Type Type { get; } = type;
    public string Receiver { get; } = receiver;

    internal delegate void Receive(ref RpcReader arguments);

    internal static Dictionary<uint, Receive> FindAll() =>
        AppDomain
            .CurrentDomain.GetAssemblies()
            .SelectMany(assembly => assembly.GetCustomAttributes<StaticRpcAttribute>())
            .ToDictionary(
                call => call.Method,
                call =>
                    call.Type.GetMethod(call.Receiver, BindingFlags.Static | BindingFlags.NonPublic)!
                        .CreateDelegate<Receive>()
            );
}
