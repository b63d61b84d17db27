using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Marks a character or an object of the level as the source of the game events below it.</summary>
public sealed partial class GameEventRoot : Component;
