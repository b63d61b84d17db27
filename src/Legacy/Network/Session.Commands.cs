/*
 * Lets the peer that steers an entity act at once while the server keeps the last word. Queue runs
 * a command locally and, on a client, keeps it in Unanswered and sends its input. TakeCommand runs
 * it on the server and sends the result back; TakeResult resets the entity to that result and
 * repeats the later commands. Numbers rise for each entity, so the server can refuse old commands
 * and the client can drop answered ones. The Take methods return null on success, otherwise the
 * reason for refusal.
 */
using Engine;
using Engine.Net;

namespace Legacy.Network;

public sealed partial class Session
{
    internal void Queue(Entity entity, Command command)
    {
        if (!entity.HasControl)
        {
            throw new InvalidOperationException($"This peer does not steer {entity}.");
        }

        command.Number = ++entity.Commands.LastNumber;
        Execute(entity, command, resetState: false);
        // On the server nobody has to answer, so the command goes back to its type at once and the
        // caller must not use it afterwards. On a client it stays in use until TakeResult returns
        // it.
        if (IsServer)
        {
            command.Type.Return(command);
            return;
        }

        entity.Commands.Unanswered.Add(command);
        Post(_serverConnection, Write(Message.Command, entity, command));
    }

    private static void Execute(Entity entity, Command command, bool resetState)
    {
        foreach (var listener in entity.Listeners)
        {
            // An exception in one listener is logged, and the others still get the command.
            try
            {
                listener.ExecuteCommand(command, resetState);
            }
            catch (Exception exception)
            {
                Application.Current.Log.Exception(exception, listener);
            }
        }
    }

    private void Simulate(float seconds)
    {
        foreach (var entity in _attached)
        {
            // Each step here allows one command, and TryUse takes that up in TakeCommand, which
            // ties the commands a client gets run to the server's own steps.
            entity.Commands.AllowOne();
            if (entity.HasControl)
            {
                Tell(entity, static listener => listener.SimulateController());
            }
        }
    }

    /// <summary>The input goes to the server, the result comes back.</summary>
    private ReadOnlySpan<byte> Write(Message kind, Entity entity, Command command)
    {
        var writer = Begin(kind);
        writer.WriteCount((uint)entity.Number);
        writer.Write((uint)command.Type.Id, TypeBits);
        writer.WriteCount((uint)command.Number);
        for (var index = 0; index < command.Type.Properties.Count; index++)
        {
            if (IsIn(kind, command.Type.Properties[index]))
            {
                command.Type.Properties[index].Write(ref writer, command.SlotsOf(index));
            }
        }

        return writer.Finish();
    }

    /// <summary>
    /// Object 1 marks input, 2 a result. Write and Read both ask here, so they skip the same
    /// properties and stay in step.
    /// </summary>
    private static bool IsIn(Message kind, Property property) => property.Object == (kind == Message.Command ? 1 : 2);

    private static Command? Read(Message kind, ref BitReader reader)
    {
        if (Factory.Current.Find((int)reader.Read(TypeBits))?.Create() is not Command command)
        {
            return null;
        }

        command.Number = reader.ReadCount(int.MaxValue);
        for (var index = 0; index < command.Type.Properties.Count; index++)
        {
            if (IsIn(kind, command.Type.Properties[index]))
            {
                command.Type.Properties[index].Read(ref reader, command.SlotsOf(index));
            }
        }

        return reader.IsSpoiled ? null : command;
    }

    private string? TakeCommand(Guest guest, ref BitReader reader)
    {
        if (Find(reader.ReadCount(Entity.LastNumber)) is not { } entity || entity.Controller != guest.Peer)
        {
            return "not its entity";
        }

        if (Read(Message.Command, ref reader) is not { } command || command.Number <= entity.Commands.LastNumber)
        {
            return "no command, or an old one";
        }

        // Set before TryUse, so a refused command has used up its number too. Numbers may skip, as
        // after a lost message, but not fall or repeat.
        entity.Commands.LastNumber = command.Number;
        if (!entity.Commands.TryUse())
        {
            return "more steps than time has passed";
        }

        Execute(entity, command, resetState: false);
        Post(guest.Connection, Write(Message.Result, entity, command));
        command.Type.Return(command);
        return null;
    }

    /// <summary>Starts again from what the server made of a command, and repeats those that it has not seen yet.</summary>
    private string? TakeResult(Entity entity, ref BitReader reader)
    {
        if (Read(Message.Result, ref reader) is not { } result)
        {
            return "no result";
        }

        var unanswered = entity.Commands.Unanswered;
        Execute(entity, result, resetState: true);
        // With 5, 6 and 7 unanswered and a result for 6, both 5 and 6 go back to their type and 7
        // runs again on top of the result. The <= also clears commands whose own result did not
        // arrive.
        while (unanswered.Count > 0 && unanswered[0].Number <= result.Number)
        {
            unanswered[0].Type.Return(unanswered[0]);
            unanswered.RemoveAt(0);
        }

        foreach (var command in unanswered)
        {
            Execute(entity, command, resetState: false);
        }

        result.Type.Return(result);
        return null;
    }
}
