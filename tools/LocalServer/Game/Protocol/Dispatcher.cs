using System.Data.Common;

namespace LocalServer.Game;

/// <summary>Runs the handler of a message in a transaction and turns its failure into the request's answer.</summary>
internal static class Dispatcher
{
    public static void Dispatch(Connection connection, Message message)
    {
        var game = connection.Game;
        var id = message.ID();
        var handler = Handlers.Find(id, isFromValidator: connection.Validator != null);
        var canReturn = connection.User != null;
        try
        {
            game.ReportReceived(id);
            if (game.IsPlain && Wire.IsExtension(id))
                throw new NotSupportedException($"{NameOf(id)} is unknown here.");
            if (handler == null || FindSender(connection, handler.Sender) is not { } sender)
            {
                game.Log(handler == null ? $"{NameOf(id)} has no handler." : $"{NameOf(id)} arrived without a {handler.Sender.Name}.");
                throw new Refusal();
            }

            var hasCharacter = connection.Player != null;
            var itemAnswer = FindAnswerType(id, handler) is { } type && ItemAnswers.Include(type) ? type : null;
            void handle() => game.Transact(() =>
            {
                // The client needs the notices before the answer if it gets items. Otherwise the order is open.
                if (handler.Invoke(sender, message) is { } answer)
                    connection.Send(Packet.Of(answer), isFirst: game.IsPlain && itemAnswer == null && hasCharacter);
            });

            if (itemAnswer != null && !game.IsPlain)
                ItemAnswers.Answer(connection, new Packet(id, message.TakeRest()), Wire.IDOf(itemAnswer), handle);
            else
                handle();
        }
        catch (Refusal refusal)
        {
            Refuse(connection, id, handler, refusal);
        }
        catch (DbException error) when (canReturn)
        {
            // The client reconnects with its token as soon as it can, and then repeats a request for items. A refusal would end it.
            game.ReportFault(NameOf(id), error);
            connection.Close();
        }
        catch (Exception error)
        {
            game.ReportFault(NameOf(id), error);
            Refuse(connection, id, handler, new Refusal(Refusal.ServerFault));
        }
    }

    private static object? FindSender(Connection connection, Type type) =>
        new object?[] { connection, connection.Account, connection.User, connection.Player, connection.Seat, connection.Validator }
            .FirstOrDefault(type.IsInstanceOfType);

    private static string NameOf(ushort id) => createMessage(id)?.GetType().Name ?? $"Message {id}";

    /// <summary>An answer that has no code can't report a failure, so it isn't sent; then this returns false.</summary>
    private static bool Refuse(Connection connection, ushort id, Handler? handler, Refusal refusal)
    {
        if (FindAnswerType(id, handler) is not { } type || (type.GetField("code") ?? type.GetField("Code")) is not { } field)
            return false;
        var answer = CreateBlank(type);
        field.SetValue(answer, field.FieldType == typeof(string) ? refusal.Text : refusal.Code);
        connection.Send((Packable)answer);
        return true;
    }

    private static Type? FindAnswerType(ushort id, Handler? handler)
    {
        if (handler?.Method.ReturnType is { } returned && returned.IsDefined(typeof(MessageAttribute), inherit: false))
            return returned;
        var request = NameOf(id);
        if (!request.EndsWith("_Req", StringComparison.Ordinal))
            return null;
        return typeof(ProtoC).GetNestedType($"P_{request[3]}{request[2]}{request[4..^3]}Ack");
    }

    /// <summary>Also creates the nested records, because null ones can't be serialised.</summary>
    private static object CreateBlank(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields())
            if (!field.IsStatic && field.FieldType.IsDefined(typeof(RecordAttribute), inherit: false))
                field.SetValue(record, CreateBlank(field.FieldType));
        return record;
    }
}
