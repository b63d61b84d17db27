namespace Engine.Net;

/// <summary>How a line inside the process treats packets, in each direction. The default is a perfect line.</summary>
/// <param name="Delay">Seconds that every packet takes.</param>
/// <param name="Jitter">Up to so many seconds more; above the length of a tick, packets overtake each other.</param>
/// <param name="Loss">The share that is lost. A reliable packet comes a round trip later instead.</param>
public readonly record struct LinkConditions(double Delay = 0, double Jitter = 0, double Loss = 0);
