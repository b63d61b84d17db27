using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Says of the text beside it where its words come from.</summary>
public abstract class LocaliseComponentBase : Component;

/// <summary>Marks a text that is the same in every language.</summary>
public sealed class NonLocalisedText : LocaliseComponentBase;
