using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Marks the model of an attachment, whose origin goes on the firearm's mount.</summary>
public sealed class AttachmentRenderer : Component;
