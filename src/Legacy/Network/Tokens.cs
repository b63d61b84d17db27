using Engine;
using Engine.Net;

namespace Legacy.Network;

/// <summary>An object that travels whole, as one property. Its class has to be registered on every peer.</summary>
public interface IToken
{
    void Write(BinaryWriter writer);

    /// <summary>May throw at what makes no sense; whatever carried it is then dropped.</summary>
    void Read(BinaryReader reader);
}

/// <summary>The classes of tokens that an application knows.</summary>
public sealed class Tokens
{
    internal const int MostBytes = 1024;

    private readonly Dictionary<uint, Func<IToken>> _classes = [];

    public static Tokens Current => Application.Current.Facility<Tokens>();

    public void Register<T>()
        where T : IToken, new() => _classes[NumberOf(typeof(T))] = () => new T();

    internal void Write(ref BitWriter writer, IToken? token)
    {
        writer.Write(token is not null);
        if (token is null)
        {
            return;
        }

        var number = NumberOf(token.GetType());
        if (!_classes.ContainsKey(number))
        {
            throw new InvalidOperationException($"The token class {token.GetType().Name} is not registered.");
        }

        using var stream = new MemoryStream();
        token.Write(new BinaryWriter(stream));
        if (stream.Length > MostBytes)
        {
            throw new InvalidOperationException($"{token} takes {stream.Length} bytes; {MostBytes} can travel.");
        }

        writer.Write(number, 32);
        writer.WriteCount((uint)stream.Length);
        writer.WriteBytes(stream.GetBuffer().AsSpan(0, (int)stream.Length));
    }

    internal IToken? Read(ref BitReader reader)
    {
        if (!reader.ReadBool())
        {
            return null;
        }

        if (!_classes.TryGetValue(reader.Read(32), out var create))
        {
            reader.Spoil();
            return null;
        }

        var bytes = new byte[reader.ReadCount(MostBytes)];
        reader.ReadBytes(bytes);
        var token = create();
        try
        {
            token.Read(new BinaryReader(new MemoryStream(bytes)));
            return token;
        }
        catch (Exception nonsense) when (nonsense is IOException or FormatException or ArgumentException)
        {
            reader.Spoil();
            return null;
        }
    }

    /// <summary>By name, so that the order in which peers register does not matter.</summary>
    private static uint NumberOf(Type type) => BitConverter.ToUInt32(ObjectType.KeyOf(type.Name).ToByteArray());
}
