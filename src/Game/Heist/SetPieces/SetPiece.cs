using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Marks a part of a level that a match may or may not have.</summary>
public sealed partial class SetPiece : Component;
