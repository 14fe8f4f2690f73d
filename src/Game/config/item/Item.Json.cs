/*
 * Turns items into JSON and reads them back, in two different forms. convertToJsonEx dumps the
 * whole object through JsonUtils, whereas initByJson reads a short form with plain fields and a
 * small body chosen by the item type. The public build methods come in pairs, one writing a list
 * to an array and the other reading it back, and readEquip uses the reading half. The private read
 * helpers supply a fallback for missing keys, so incomplete input still gives a usable item.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Nodes;

public static partial class ProtoC
{
    public partial class Item
    {
        /// <summary>The item with all it holds, as <see cref="JsonUtils"/> writes objects; its texts are left out.</summary>
        public JsonObject convertToJsonEx()
        {
            var json = new JsonObject();
            // The full type name is passed along with the object, so renaming or moving Item
            // changes what JsonUtils receives.
            JsonUtils.dumpObjectToJson(typeof(Item).FullName!, this, json);
            return json;
        }

        /// <summary>Reads the short form: plain values, and bodies only for what is worn or holds others.</summary>
        public void initByJson(JsonObject json)
        {
            // For this and the next four fields a missing key keeps the present value, so calling
            // this on a used item updates it in part.
            bagIndex = read(json, "bagIndex", bagIndex);
            pos = read(json, "pos", pos);
            id = read(json, "id", id);
            isBind = read(json, "isBind", isBind);
            count = read(json, "count", count);
            // Unlike the fields above, uuid is reset when its key is missing, and so is type
            // below. A uuid that isn't a string throws.
            uuid = (string?)json["uuid"] ?? "";
            type = read<byte>(json, "type", 0);

            // If body is missing or isn't an object, an empty one stands in, and the new body gets
            // default values.
            var values = json["body"] as JsonObject ?? [];
            // Relies on the type read just above. For types without a case the body is left
            // untouched.
            switch ((ITEM_TYPE)type)
            {
                case ITEM_TYPE.IT_BAG:
                    // The capacity comes from the JSON and not from the configuration, so a
                    // missing key gives a bag of 0.
                    body.bag = new() { maxCount = read(values, "maxCount", 0) };
                    break;
                case ITEM_TYPE.IT_NORMAL:
                    body.normal = new();
                    break;
                case ITEM_TYPE.IT_SKILL:
                    body.skill = new();
                    break;
                case ITEM_TYPE.IT_EQUIP:
                    body.equip = readEquip(values);
                    break;
            }
        }

        /// <summary>
        /// Appends to the array without clearing it, as the other build methods do with their
        /// targets, so the caller should pass an empty one for a fresh list.
        /// </summary>
        public static void buildAttrListJson(List<ItemAttr> attributes, JsonArray json)
        {
            foreach (var attribute in attributes)
                json.Add(buildItemAttrJson(attribute));
        }

        public static JsonObject buildItemAttrJson(ItemAttr attribute)
        {
            // valueType isn't written, so a round trip through buildAttrList doesn't preserve it.
            var parts = new JsonArray();
            foreach (var part in attribute.subItemAttr)
                parts.Add(new JsonObject { ["type"] = part.type, ["value"] = part.value });
            return new JsonObject { ["type"] = attribute.type, ["subItemAttr"] = parts };
        }

        public static void buildEquipAbilityJson(List<EquipAbility> abilities, JsonArray json)
        {
            foreach (var ability in abilities)
                json.Add(new JsonObject { ["abilityID"] = ability.abilityID, ["level"] = ability.level });
        }

        /// <summary>
        /// Its keys must stay in step with buildSkillStrengthList, which reads the same three.
        /// </summary>
        public static void buildSkillStrengthJson(List<SkillStrength> strengths, JsonArray json)
        {
            foreach (var strength in strengths)
            {
                json.Add(new JsonObject
                {
                    ["strengthType"] = strength.strengthType,
                    ["skillID"] = strength.skillID,
                    ["value"] = strength.value,
                });
            }
        }

        public static void buildIntListJson(List<int> numbers, JsonArray json)
        {
            foreach (var number in numbers)
                json.Add(number);
        }

        public static void buildAttrList(JsonArray json, List<ItemAttr> attributes)
        {
            // A null element doesn't fail: the helpers accept it and yield type 0 with no parts.
            foreach (var element in json)
            {
                var attribute = new ItemAttr { type = read<byte>(element, "type", 0) };
                foreach (var value in readArray(element, "subItemAttr"))
                {
                    // Parts come from a pool, so all three fields are set here and the result
                    // doesn't depend on what a part held before.
                    var part = ClassObjectPool<SubItemAttr>.getInstance().get();
                    part.type = read<byte>(value, "type", 0);
                    // The short form has no valueType, so each part is taken as a fixed value.
                    part.valueType = (byte)VALUE_TYPE.VT_FIX;
                    part.value = read(value, "value", 0);
                    attribute.subItemAttr.Add(part);
                }
                attributes.Add(attribute);
            }
        }

        public static void buildEquipAbilityList(JsonArray json, List<EquipAbility> abilities)
        {
            // The byte in the type argument narrows the level without a range check: 300 becomes
            // 44.
            foreach (var element in json)
                abilities.Add(new() { abilityID = read(element, "abilityID", 0u), level = read<byte>(element, "level", 0) });
        }

        public static void buildSkillStrengthList(JsonArray json, List<SkillStrength> strengths)
        {
            foreach (var element in json)
            {
                strengths.Add(new()
                {
                    strengthType = read<byte>(element, "strengthType", 0),
                    skillID = read(element, "skillID", 0),
                    value = read(element, "value", 0),
                });
            }
        }

        public static void buildIntList(JsonArray json, List<int> numbers)
        {
            // Elements have no fallback here: a null or a value that isn't a number throws.
            foreach (var element in json)
                numbers.Add(toInteger<int>(element!));
        }

        /// <summary>
        /// Affixes and curses aren't part of the short form. They keep their initial values, so
        /// equipment read this way has empty affix and curse lists and a curseType of 0.
        /// </summary>
        private static BODY.Equip readEquip(JsonObject values)
        {
            var equip = new BODY.Equip
            {
                generateID = read(values, "generateID", 0),
                level = read(values, "level", 0),
                isFlash = read(values, "isFlash", false),
            };
            buildAttrList(readArray(values, "presetAttrList"), equip.presetAttrList);
            buildAttrList(readArray(values, "randomAttrList"), equip.randomAttrList);
            // The JSON keys for abilities are spelled differently from the fields; renaming a key
            // breaks existing data, since a missing list silently reads as empty.
            buildEquipAbilityList(readArray(values, "presetAbilityList"), equip.presetAbilitytList);
            buildEquipAbilityList(readArray(values, "randomAbilityList"), equip.randomAbilitytList);
            buildIntList(readArray(values, "damageList"), equip.damageList);
            foreach (var skill in readArray(values, "skillList"))
                equip.skillList.Add(new() { skillID = read(skill, "skillID", 0u), skillLevel = read(skill, "skillLevel", 0u) });
            buildSkillStrengthList(readArray(values, "presetSkillStrength"), equip.presetSkillStrength);
            buildSkillStrengthList(readArray(values, "randomSkillStrength"), equip.randomSkillStrength);
            buildIntList(readArray(values, "presetBuffList"), equip.presetBuffList);
            buildIntList(readArray(values, "randomBuffList"), equip.randomBuffList);
            return equip;
        }

        /// <summary>
        /// A missing key, a null and a value of another kind all give an empty array, so callers
        /// can loop without checks.
        /// </summary>
        private static JsonArray readArray(JsonNode? json, string key) => json?[key] as JsonArray ?? [];

        /// <summary>
        /// The fallback covers a missing or null value; anything other than a boolean throws.
        /// </summary>
        private static bool read(JsonNode json, string key, bool missing) => json[key]?.GetValue<bool>() ?? missing;

        /// <summary>
        /// T follows from the fallback, which is why callers write 0u or name byte. Numbers pass
        /// through decimal and long, so 3.9 becomes 3, and are then cut to the low bits of T. A
        /// number beyond the range of long throws.
        /// </summary>
        private static T read<T>(JsonNode? json, string key, T missing) where T : IBinaryInteger<T> =>
            json?[key] is { } value ? toInteger<T>(value) : missing;

        /// <summary>Fractions are cut off.</summary>
        private static T toInteger<T>(JsonNode value) where T : IBinaryInteger<T> =>
            T.CreateTruncating((long)value.Deserialize<decimal>());
    }
}
