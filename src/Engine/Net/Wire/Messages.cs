namespace Engine.Net;

internal static class Messages
{
    /// <summary>The most of the game's own bytes in one reliable message.</summary>
    public const int MostDataBytes = 16 * 1024;

    public static void Send(this Connection connection, MessageKind kind, ReadOnlySpan<byte> body) =>
        connection.Send([(byte)kind, .. body], isReliable: true);

    public static void Send(this Connection connection, MessageKind kind, int number) =>
        connection.Send(kind, BitConverter.GetBytes(number));
}
