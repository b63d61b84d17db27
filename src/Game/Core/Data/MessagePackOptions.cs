using MessagePack;
using MessagePack.Resolvers;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>How everything that the game exchanges as MessagePack is written, and read as if an enemy had written it.</summary>
public static class MessagePackOptions
{
    /// <summary>The standard one knows the vectors, and the formatters generated for the game's own records.</summary>
    public static IFormatterResolver Resolver => StandardResolver.Instance;

    public static MessagePackSerializerOptions SafeOptions { get; } =
        MessagePackSerializerOptions
            .Standard.WithSecurity(MessagePackSecurity.UntrustedData)
            .WithCompression(MessagePackCompression.Lz4BlockArray)
            .WithCompressionMinLength(1)
            .WithResolver(Resolver);
}
