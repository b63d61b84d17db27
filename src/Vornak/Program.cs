using Engine;
using Engine.Diagnostics;
using Engine.Time;

using var application = new Application(new ApplicationOptions { Log = EngineLog.ToTerminal() });
application.Log.Info("There is no window yet: the application runs headless for a second.");
for (var frame = 0; frame < TickLoop.Rate; frame++)
{
    application.Step(TickLoop.Seconds);
}
