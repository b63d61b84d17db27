namespace Legacy.Lighting;

/// <summary>Plays something on a light when the scene asks for it.</summary>
public abstract class LightVaneEffectBase : OneShotComponent;
