global using brav;
global using brav.core;
global using brav.utils;
global using brav.vrk.battle.core;
global using lumo.pyxo;
global using Action = System.Action;
global using EventHandler = brav.core.EventHandler;
global using static ProtoC;
