using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Marks the model of a mask, which is drawn in the space of the head's bone.</summary>
public sealed class MaskObject : Component;
