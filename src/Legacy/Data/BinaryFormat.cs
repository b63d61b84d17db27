namespace Legacy.Data;

public enum BinaryFormat
{
    Simple = 0,

    /// <summary>Each distinct text is written once.</summary>
    SimpleCompresssed = 1,

    /// <summary>As <see cref="SimpleCompresssed"/>, and not to be read with a text editor.</summary>
    Encrypted = 2,
}
