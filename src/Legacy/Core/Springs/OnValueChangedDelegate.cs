/*
 * Carries a spring's new value to the listeners of SpringBase.OnValueChanged.
 */
namespace Legacy.Springs;

public delegate void OnValueChangedDelegate<in T>(T inValue);
