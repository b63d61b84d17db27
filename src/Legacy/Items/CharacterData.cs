namespace Legacy.Items;

/// <summary>What else is kept of a character; so far, nothing.</summary>
public sealed class CharacterData;
