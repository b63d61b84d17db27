namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Who suspects a character, and how much.</summary>
public sealed partial class StealthIndicator;
