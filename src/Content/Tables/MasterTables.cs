using System.Reflection;

namespace Velmo.Content;

/// <summary>Writes all tables: those that people edit from their texts, long ones by computing them.</summary>
internal static class MasterTables
{
    public static MaserDataAll Write(Shelf shelf, Faults faults)
    {
        var tables = new MaserDataAll();
        var reader = new TableReader(new Origins(), faults);
        foreach (FieldInfo field in typeof(MaserDataAll).GetFields())
        {
            string name = $"tables/{field.Name}.txt";
            if (!EmbeddedText.Exists(name)) continue;
            Type type = field.FieldType.GetElementType()!;
            var rows = new System.Collections.ArrayList(reader.Read(type, $"Tables/{field.Name}.txt", EmbeddedText.Read(name)));
            field.SetValue(tables, rows.ToArray(type));
        }

        return tables;
    }
}
