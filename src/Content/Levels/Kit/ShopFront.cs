namespace Content.Levels;

/// <summary>A shop's name, and the colours of its neon sign and of its awning's stripes.</summary>
internal sealed record ShopFront(string Name, uint Neon, uint Awning);
