/*
 * Takes no value, since the bound method reads the spring's own state.
 */
namespace Legacy.Springs.StiffnessAndDumping;

public delegate void TransformDelegate();
