namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The text names a sound, and the bake fails if its bank has none of that name: in the game it would be silent.</summary>
/// <param name="bank">The field beside it that holds the bank; without one it is what the crew hears over the radio.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SoundOfAttribute(string? bank = null) : Attribute
{
    public string? Bank => bank;
}
