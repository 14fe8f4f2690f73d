using game.ui.uidata.bag;

public static partial class ProtoC
{
    /// <summary>An attribute of an item, made of one or more values.</summary>
    [Record]
    public partial class ItemAttr
    {
        [NamedBy<ITEM_ATTR_TYPE>] public byte type;
        public PyxoArray<SubItemAttr> subItemAttr = new();

        /// <summary>Takes an attribute without parts from the pool; <see cref="itemRelease"/> returns it.</summary>
        public static ItemAttr take(ITEM_ATTR_TYPE type)
        {
            ItemAttr attr = ClassObjectPool<ItemAttr>.getInstance().get();
            attr.type = (byte)type;
            attr.subItemAttr.Clear();
            return attr;
        }

        /// <summary>Returns a pooled copy.</summary>
        public ItemAttr takeCopy()
        {
            ItemAttr copy = ClassObjectPool<ItemAttr>.getInstance().get();
            copy.copyFrom(this);
            return copy;
        }

        public void addPart(byte attributeType, byte valueType, int value)
        {
            SubItemAttr part = ClassObjectPool<SubItemAttr>.getInstance().get();
            part.type = attributeType;
            part.valueType = valueType;
            part.value = value;
            subItemAttr.Add(part);
        }

        /// <summary>Copies the kind and all parts.</summary>
        public void copyFrom(ItemAttr source)
        {
            type = source.type;
            subItemAttr.Clear();
            foreach (var part in source.subItemAttr)
                addPart(part.type, part.valueType, part.value);
        }

        /// <summary>Adds the values of an attribute that has the same parts.</summary>
        public void mergeFrom(ItemAttr source) => addValues(source, 1);

        /// <summary>Subtracts what was merged.</summary>
        public void revertFrom(ItemAttr source) => addValues(source, -1);

        /// <summary>Returns the attribute and its parts to their pools.</summary>
        public void itemRelease()
        {
            foreach (var part in subItemAttr)
                ClassObjectPool<SubItemAttr>.getInstance().release(part);
            subItemAttr.Clear();
            ClassObjectPool<ItemAttr>.getInstance().release(this);
        }

        public override string ToString()
        {
            var parts = subItemAttr.Count == 0 ? " null" : string.Concat(subItemAttr.Select(static part => $" [{part}]"));
            return (ITEM_ATTR_TYPE)type + parts;
        }

        private void addValues(ItemAttr source, int sign)
        {
            for (var i = 0; i < subItemAttr.Count; i++)
            {
                var (part, other) = (subItemAttr[i], source.subItemAttr[i]);
                debuger.assert(part.type == other.type && part.valueType == other.valueType);
                part.value += sign * other.value;
            }
        }
    }

    [Record]
    public partial class SubItemAttr
    {
        [NamedBy<BATTLE_ATTRIBUTE_TYPE>] public byte type;
        [NamedBy<VALUE_TYPE>] public byte valueType;
        public int value;

        public void copyfrom(SubItemAttr source)
        {
            type = source.type;
            valueType = source.valueType;
            value = source.value;
        }

        public override string ToString() =>
            $"{(BATTLE_ATTRIBUTE_TYPE)type}[{BagUIUtils.getAttributeName(type)}] = {value}";
    }
}
